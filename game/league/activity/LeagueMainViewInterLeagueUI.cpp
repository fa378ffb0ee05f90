/*
 * Shows the league's tab for matches between leagues and, during a campaign, lets its leaders pay
 * for an advertisement. Show picks the ordinary or the campaign panel, and the latter has either a
 * running advertisement with its clock or the choices to buy one. A click on a choice passes
 * LeagueAdvertiseValidation before Advertise asks the player and sends the request. OnFrame counts
 * the clock down and returns to the choices when it has run out. All of it reads LeagueData
 * afresh, so a new Show is enough after a change.
 */
#include "game/league/activity/LeagueMainViewInterLeagueUI.h"

#include "engine/data/Date.h"
#include "game/data/NumberText.h"
#include "game/league/LeagueMainUI.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueMainViewInterLeagueUI)

using namespace League;

namespace {

constexpr const char* AdTitle = "マネーの広告投資";

std::string ClockText(int hourAndMinute) {
    // The server's times are hours and minutes in one number: 930 gives "09:30".
    return fmt::format("{:02}:{:02}", hourAndMinute / 100, hourAndMinute % 100);
}

bool IsMember() {
    return LeagueData::Top().userInfo.Type() == MemberType::MEMBER;
}

}  // namespace

void LeagueMainViewInterLeagueUI::AdItem::SetColor(Colour color) const {
    for (const Ref<Widget>& part :
         {Ref<Widget>(name), Ref<Widget>(back), Ref<Widget>(price), Ref<Widget>(hp)}) {
        part->SetColour(color);
    }
}

// How it looks

void LeagueMainViewInterLeagueUI::Show() {
    const TopData& top = LeagueData::Top();
    const bool isActive = top.battleInfo.Status() == InterLeagueState::ACTIVE;
    const bool isCampaign = top.adInfo.OpenAdCampaign();
    LeagueWidgets::ShowPicture(m_InfoTexture, top.GuildBattleImg.InfomationImage());
    // Join and history exclude each other, and the small pair follows the same rule as the large
    // one.
    m_JoinButton->SetActive(isActive);
    m_HistryButton->SetActive(!isActive);
    m_SmallJoinButton->SetActive(isActive);
    m_SmallHistryButton->SetActive(!isActive);
    m_MainObj->SetActive(!isCampaign);
    m_AdObj->SetActive(isCampaign);
    if (isCampaign) SetAdCampaign();
    // The node is activated last, when its contents are already set.
    LeagueView::Show();
}

void LeagueMainViewInterLeagueUI::SetAdCampaign() {
    const TopData& top = LeagueData::Top();
    const bool isAdvertising = top.adInfo.AdStatus() == AdLeagueState::ADVERTISING;
    m_UnadvertiseObj->SetActive(!isAdvertising);
    m_AdvertisingObj->SetActive(isAdvertising);
    if (!isAdvertising) return ShowChoices();
    LeagueWidgets::ShowPicture(m_AdvertisingTexture, top.adInfo.AdImageUrl());
    LeagueWidgets::ShowPicture(m_AdvertisingLeagueIcon, top.guildInfo.EmblemURL());
    m_AdTimerLabel->SetText(GetTimeText(GetRemainSecond()));
}

void LeagueMainViewInterLeagueUI::ShowChoices() {
    const AdInfo& ad = LeagueData::Top().adInfo;
    // An end for the day or the event wins over a pause: with no advertisement left during
    // downtime the banner says "ban_end".
    const bool isClosed = ad.RemainAdCount() < 1 || ad.EventStatus() == AdEventState::OPEN_LOSSTIME;
    const bool isPaused = ad.EventStatus() == AdEventState::OPEN_DOWNTIME;
    LeagueWidgets::ShowPicture(m_UnadvertiseTexture, ad.EventImageUrl());
    m_BanAdvertisement->Owner().SetActive(isClosed || isPaused);
    m_BanAdvertisement->SetSprite(isClosed ? "ban_end" : "ban_outofhour");
    // Plain members get grey choices without a banner. The grey is only a look; a click still goes
    // to the validation, which tells the reason.
    const bool isGrey = isClosed || isPaused || IsMember();
    for (size_t i = 0; i < m_AdItemArray.size(); ++i) {
        const auto& shown = m_AdItemArray[i];
        // The scene has a fixed number of places, and those beyond the server's items are switched
        // off.
        const bool isThere = i < ad.AdItems().size();
        shown.back->Owner().SetActive(isThere);
        if (!isThere) continue;
        constexpr int64_t hundredMillion = 100'000'000;
        // Both divisions drop the rest: a price of 5,000,000 reads "500万", and 350,000,000 HP read
        // "3億以上".
        shown.price->SetText(fmt::format("{}万", ad.AdItems()[i].Price() / 10000));
        shown.hp->SetText(fmt::format("{}億以上", ad.AdItems()[i].Hp() / hundredMillion));
        shown.SetColor(isGrey ? Colour(0.5f, 0.5f, 0.5f, 1) : Colour::White);
    }
}

// The clock of an advertisement

int LeagueMainViewInterLeagueUI::GetRemainSecond() {
    const AdInfo& ad = LeagueData::Top().adInfo;
    // The server sends the seconds left at the time of its reply, so those since then are taken
    // off: 300 left, read 40 seconds ago, gives 260. The result falls below 0 once the time is
    // over, and OnFrame relies on that.
    return ad.RemainAdSecond() - static_cast<int>(Date::Now() - ad.deserializeTime);
}

std::string LeagueMainViewInterLeagueUI::GetTimeText(int seconds) {
    if (seconds < 0) return "00:00";
    // 125 seconds give "02:05". Minutes aren't carried into hours, so 6000 seconds give "100:00".
    return fmt::format("{:02}:{:02}", seconds / 60, seconds % 60);
}

void LeagueMainViewInterLeagueUI::OnFrame() {
    m_sec += Time::Delta();
    // The records can be released while the view still gets frames, so the pointer is tested
    // before it is used. The clock is looked at about once a second.
    if (m_sec < 1 || !LeagueData::topData) return;
    m_sec = 0;
    AdInfo& ad = LeagueData::topData->adInfo;
    if (!ad.OpenAdCampaign() || ad.AdStatus() != AdLeagueState::ADVERTISING) return;
    const int seconds = GetRemainSecond();
    m_AdTimerLabel->SetText(GetTimeText(seconds));
    // At exactly 0 the clock still shows "00:00"; the switch comes with the first negative value.
    if (seconds >= 0) return;
    // The status is changed in the held record, without a request. It has to come before Show,
    // which would otherwise lay out the advertisement again, and it also ends the countdown for
    // the next frames.
    ad.UpdateAdLeagueStatus(AdLeagueState::UNADVERTISE);
    Show();
}

// What can be done

void LeagueMainViewInterLeagueUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "HistoryButton") return OpenPage("/web/guild2/battlerecord/");
    if (name == "RankingButton") return OpenPage("/web/guild2/rankingbattlepoint");
    if (name == "JoinButton") return OnClickJoin();
    // The banner has no item of its own. With 0 the validation only tells why nothing can be
    // bought, and its result isn't needed.
    if (name == "BanAdvertisement") LeagueAdvertiseValidation(0);
}

void LeagueMainViewInterLeagueUI::OnClickJoin() {
    // The status is read at the click, as it may have changed since the button was laid out.
    if (LeagueData::Top().battleInfo.Status() == InterLeagueState::PROCESSING) {
        Tell("交流試合", "現在集計中です");
    } else {
        OpenPage("/web/guild2/battle/");
    }
}

void LeagueMainViewInterLeagueUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    if (LeagueAdvertiseValidation(nNum)) StartRoutine(Advertise(nNum));
}

// Checks run from the event down to the single item, and the first that fails is the one the
// player reads: in downtime a plain member hears of the hours, not of the missing right. Buttons
// count from 1, so button 2 means AdItems()[1]. A true result is what allows Advertise to use the
// number as an index.
bool LeagueMainViewInterLeagueUI::LeagueAdvertiseValidation(int btnNum) {
    const TopData& top = LeagueData::Top();
    const AdInfo& ad = top.adInfo;
    // Gives false at once and doesn't wait for the message to be closed.
    const auto refuse = [](const std::string& why) {
        Tell(AdTitle, why);
        return false;
    };
    if (ad.EventStatus() == AdEventState::OPEN_LOSSTIME) {
        return refuse(
            "本イベントの投資可能な期間はすべて終了いたしました。\n次回の開催をご期待下さい！");
    }
    if (ad.EventStatus() == AdEventState::OPEN_DOWNTIME) {
        std::string text = "現在、休止期間中です。\n広告投資は以下の時間帯で可能となります。";
        for (const auto& period : ad.OpenHmList()) {
            // A period from 930 to 1200 adds the line "09:30 〜 12:00".
            text += "\n" + ClockText(period.openAt) + " 〜 " + ClockText(period.closeAt);
        }
        return refuse(text);
    }
    if (IsMember()) return refuse("代表、副代表以外はマネーの広告投資を行う事ができません。");
    if (ad.RemainAdCount() < 1) {
        return refuse("一日の使用上限回数を超えた為\n本日はこれ以上広告を出すことができません。");
    }
    // Refused without a word: this is the banner's 0 or a place without an item. It must stand
    // before the price is read.
    if (btnNum < 1 || btnNum > static_cast<int>(ad.AdItems().size())) return false;
    // A price equal to the league's money is still allowed, and leaves 0.
    if (top.guildInfo.Money() < ad.AdItems()[btnNum - 1].Price()) {
        return refuse("リーグ資金が不足しています。");
    }
    return true;
}

// Expects a number that the validation has passed. The question shows the money before and after:
// with 12,000,000 and a price of 5,000,000 it ends at 7,000,000.
Routine LeagueMainViewInterLeagueUI::Advertise(int number) {
    const AdInfo& ad = LeagueData::Top().adInfo;
    const int64_t price = ad.AdItems()[number - 1].Price();
    const int64_t money = LeagueData::Top().guildInfo.Money();
    const std::string question = fmt::format(
        "「{}」 マネーを\n広告投資しますか?\n\nリーグ資金：\n{}→{}"
        "\n\n[FF0000]※本日のマネー広告投資はあと{}回可能です。[-]",
        NumberText::Grouped(price), NumberText::Grouped(money), NumberText::Grouped(money - price),
        ad.RemainAdCount());
    // Records and figures from above aren't used behind this wait, apart from the number; Show
    // reads the data again.
    if (!co_await AskYesNo(AdTitle, question)) co_return;
    co_await LeagueUtil::DBRequsetLeagueAdvertise(number);

    // Held in a local of the routine, so touches stay blocked until it ends, after the screen is
    // uncovered.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    co_await CoverScreen();
    Show();
    // The league's information panel stands outside this view, so Show alone wouldn't lay it out
    // again.
    Owner().GetAbove<LeagueMainUI>()->UpdateLeagueInfomation();
    UncoverScreen();
}

}  // namespace game
