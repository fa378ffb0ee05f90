/*
 * Turns up to three running bonuses into a row of banners that scrolls on by itself. Show keeps
 * the bonuses that aren't over, rebuilds m_ActiveBannerList from them and centres the first.
 * OnFrame then refreshes the countdowns, calls Show again when a bonus has ended, and moves to the
 * next banner when m_Time runs out. A finger on the scroll view holds up both the removal and the
 * move. When no banner is left, the owner is hidden and onEmpty is raised.
 */
#include "game/matchup/MatchupBonusBanner.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/app/TimeHelper.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/Picker.h"

namespace game {

COMPONENT(MatchupBonusBanner)

namespace {

template <class Bonus>
bool IsOver(const std::optional<Bonus>& bonus) {
    // An absent bonus doesn't count as over, so OnFrame doesn't rebuild the banners for one that
    // was never there.
    return bonus && bonus->IsOver();
}

template <class Bonus>
std::optional<Bonus> IfRunning(const std::optional<Bonus>& bonus) {
    return IsOver(bonus) ? std::nullopt : bonus;
}

}  // namespace

using CommonData::ExpItemBonusType;
using CommonData::InterLeagueAdBonusType;
using CommonData::TimeBonusType;

const char* MatchupBonusBanner::GetTimeBonusSpriteName(TimeBonusType type) {
    switch (type) {
        case TimeBonusType::MASTARY:
            return "button_tb_rise";
        case TimeBonusType::EXP:
            return "button_tb_exp";
        case TimeBonusType::MATE:
            return "button_tb_mate";
        case TimeBonusType::MONEY:
            return "button_tb_money";
        case TimeBonusType::SPIRITS:
            return "button_tb_kiaidama";
        default:
            return "";
    }
}

const char* MatchupBonusBanner::GetTimeBonusTypeName(TimeBonusType type) {
    switch (type) {
        case TimeBonusType::MASTARY:
            return "達成度";
        case TimeBonusType::EXP:
            return "経験値";
        case TimeBonusType::MATE:
            return "メイト";
        case TimeBonusType::MONEY:
            return "マネー";
        case TimeBonusType::SPIRITS:
            return "気合魂";
        default:
            return "";
    }
}

const char* MatchupBonusBanner::GetTimeEXPItemBonusSpriteName(ExpItemBonusType type) {
    switch (type) {
        case ExpItemBonusType::EXP_UP:
            return "button_it_exp";
        case ExpItemBonusType::EXP_TO_SPIRITS:
            return "button_it_kiaidama";
        case ExpItemBonusType::EXP_TO_MATE:
            return "button_it_mate";
        case ExpItemBonusType::EXP_TO_MONEY:
            return "button_it_money";
        default:
            return "";
    }
}

// [RATE] is a placeholder that OnClickMisc fills with the bonus's rate; a new text needs it where
// the number should stand.
const char* MatchupBonusBanner::GetExpBonusDescription(ExpItemBonusType type) {
    switch (type) {
        case ExpItemBonusType::EXP_UP:
            return "ただいま、獲得経験値[ffff00][RATE]倍[-]UP中！";
        case ExpItemBonusType::EXP_TO_SPIRITS:
            return "ただいま、経験値を気合魂に[ffff00][RATE]％[-]変換中！";
        case ExpItemBonusType::EXP_TO_MATE:
            return "ただいま、経験値をメイトに[ffff00][RATE]％[-]変換中！";
        case ExpItemBonusType::EXP_TO_MONEY:
            return "ただいま、経験値をマネーに[ffff00][RATE]％[-]変換中！";
        default:
            return "";
    }
}

const char* MatchupBonusBanner::GetLeagueAdBonusTypeName(InterLeagueAdBonusType type) {
    switch (type) {
        case InterLeagueAdBonusType::AD_MATSU:
            return "matu";
        case InterLeagueAdBonusType::AD_TAKE:
            return "take";
        case InterLeagueAdBonusType::AD_UME:
            return "ume";
        default:
            return "";
    }
}

std::string MatchupBonusBanner::RemainText(int64_t endTime) {
    const int64_t left = endTime - Date::Now();
    // Exactly at the end this still gives "0:00"; one second later it is "00:00". Only the seconds
    // are padded, so 65 s gives "1:05".
    return left < 0 ? "00:00" : fmt::format("{}:{:02}", left / 60 % 60, left % 60);
}

// Showing

void MatchupBonusBanner::Show(const TimeBonus& timeBonusInfo, const ItemBonus& expBonusinfo,
                              const AdBonus& adBonusInfo) {
    // OnFrame passes these same members in as arguments. IfRunning returns a new optional, so each
    // is read before it is overwritten; below this point the parameters may have changed, so read
    // the members.
    m_TimeBonusInfo = IfRunning(timeBonusInfo);
    m_ExpItemBonusInfo = IfRunning(expBonusinfo);
    m_InterLeagueAdBonusInfo = IfRunning(adBonusInfo);
    const auto ad = m_InterLeagueAdBonusInfo ? m_InterLeagueAdBonusInfo->GetAdType()
                                             : InterLeagueAdBonusType::NONE;
    const auto item =
        m_ExpItemBonusInfo ? m_ExpItemBonusInfo->GetExpItemType() : ExpItemBonusType::NONE;
    const auto time = m_TimeBonusInfo ? m_TimeBonusInfo->GetTimeBonusType() : TimeBonusType::NONE;
    // ShowBanner appends to this list, so it must be emptied first. The order of the three calls
    // is the order in which the banners take turns: ad, item, time.
    m_ActiveBannerList.clear();
    ShowBanner(m_InterLeagueAdBonusBanner, ad != InterLeagueAdBonusType::NONE, "button_ad");
    ShowBanner(m_EXPItemBornusBanner, item != ExpItemBonusType::NONE,
               GetTimeEXPItemBonusSpriteName(item));
    ShowBanner(m_TimeBornusBanner, time != TimeBonusType::NONE, GetTimeBonusSpriteName(time));
    // This label names a fixed end, so it is set once here; the other two count down and are
    // refreshed in OnFrame.
    if (m_TimeBonusInfo) {
        const Date end = TimeHelper::fromUnixTime(m_TimeBonusInfo->EndUTime());
        m_TimeBonusLabel->SetText(
            fmt::format("{}/{} {}:{:02}まで", end.month, end.day, end.hour, end.minute));
    }
    Owner().SetActive(!m_ActiveBannerList.empty());
    // Leaving here also keeps front() below from being called on an empty vector.
    if (m_ActiveBannerList.empty()) return onEmpty();
    m_Grid->Layout();
    m_ScrollView->ResetPosition();
    m_CenterOnChild->CentreOn(m_ActiveBannerList.front());
}

void MatchupBonusBanner::ShowBanner(const Ref<SpriteView>& banner, bool shown, const char* sprite) {
    banner->Owner().SetActive(shown);
    if (!shown) return;
    banner->SetSprite(sprite);
    m_ActiveBannerList.push_back(&banner->Owner());
}

void MatchupBonusBanner::OnFrame() {
    if (m_ExpItemBonusInfo && m_EXPItemBornusBanner->Owner().Active()) {
        m_EXPItemBonusLabel->SetText("効果残り時間: " + RemainText(m_ExpItemBonusInfo->EndUTime()));
    }
    if (m_InterLeagueAdBonusInfo && m_InterLeagueAdBonusBanner->Owner().Active()) {
        m_InterLeagueAdBonusLabel->SetText("広告残り時間: " +
                                           RemainText(m_InterLeagueAdBonusInfo->EndUTime()));
        m_InterLeagueAdBonusTypeSprite->SetSprite(
            GetLeagueAdBonusTypeName(m_InterLeagueAdBonusInfo->GetAdType()));
        m_InterLeagueAdBonusTypeSprite->SizeToSprite();
    }
    const bool isHeld = GetTouch();
    const bool isAnyOver =
        IsOver(m_TimeBonusInfo) || IsOver(m_ExpItemBonusInfo) || IsOver(m_InterLeagueAdBonusInfo);
    // While a finger holds the view, a bonus that is over stays; the first frame after release
    // rebuilds the list. Show doesn't touch m_Time, so the new first banner gets only what was
    // left of the interval.
    if (isAnyOver && !isHeld) {
        return Show(m_TimeBonusInfo, m_ExpItemBonusInfo, m_InterLeagueAdBonusInfo);
    }
    // Holding refills the timer, so the next move comes a full SCROLL_TIME after release. With
    // 0.01 s left and a frame of 0.02 s, m_Time falls to -0.01, is set back to 5, and the next
    // banner is centred.
    m_Time = isHeld ? SCROLL_TIME : m_Time - Time::Delta();
    if (m_Time > 0) return;
    m_Time = SCROLL_TIME;
    CentreNext();
}

bool MatchupBonusBanner::GetTouch() const {
    return World::Get<toolkit::Picker>().Holds(m_ScrollView->Owner());
}

void MatchupBonusBanner::CentreNext() {
    // With ad, item and time shown, ad leads to item and time leads back to ad. A centred node
    // that isn't in the list also leads to the front. The list must hold at least one banner here.
    const auto current = std::ranges::find(m_ActiveBannerList, m_CenterOnChild->Centred());
    const bool isLast =
        current == m_ActiveBannerList.end() || current + 1 == m_ActiveBannerList.end();
    m_CenterOnChild->CentreOn(isLast ? m_ActiveBannerList.front() : *(current + 1));
}

// Explaining

void MatchupBonusBanner::OnClickMisc(const Ref<Node>& obj) {
    std::string title, text;
    if (obj->Name() == "TimeBonusBanner" && m_TimeBonusInfo) {
        title = "TIME BONUS発生中！";
        text = fmt::format("ただいま、獲得{}[ffff00]{}倍[-]UP中！",
                           GetTimeBonusTypeName(m_TimeBonusInfo->GetTimeBonusType()),
                           m_TimeBonusInfo->Rate());
    } else if (obj->Name() == "ItemBonusBanner" && m_ExpItemBonusInfo) {
        // The bonus may have ended while the tapping finger held the banner, since OnFrame removes
        // nothing then; hence the second wording.
        title = IsOver(m_ExpItemBonusInfo) ? "アイテム効果" : "アイテム効果中！";
        text = IsOver(m_ExpItemBonusInfo)
                   ? "効果が終了しました。"
                   : Replace(GetExpBonusDescription(m_ExpItemBonusInfo->GetExpItemType()), "[RATE]",
                             m_ExpItemBonusInfo->Rate());
    } else if (obj->Name() == "InterLeagueAdBonusBanner" && m_InterLeagueAdBonusInfo) {
        title = IsOver(m_InterLeagueAdBonusInfo) ? "広告投資の効果" : "広告投資の効果発動中！";
        text = IsOver(m_InterLeagueAdBonusInfo)
                   ? "効果が終了しました。"
                   : "ただいま、交流試合に\n[ffff00]強豪リーグの出現率[-]UP中！";
    }
    Tell(title, text);
    GuiSoundHelper::PlayOKSound();
}

}  // namespace game
