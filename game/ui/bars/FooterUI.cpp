/*
 * Draws the footer's buttons and badges and decides where a press leads. News opens at once; any
 * other button first asks the server through CheckLoginBonus. The reply then leads to one of three
 * ways: a login bonus message that ends on the news page, a ticket notice that lets the player
 * choose, or straight to ApplyButton. ApplyButton opens a scene or web page, or runs the callback
 * given to Show if the player is already there. Badge counts come through Setup, which the
 * OverlayCalls hook below also calls for the header.
 */
#include "game/ui/bars/FooterUI.h"

#include <array>

#include "game/app/CheckLoginBonusData.h"
#include "game/app/Common.h"
#include "game/app/Native.h"
#include "game/app/OverlayCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/net/DBRequestCheckLoinBonus.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/bars/DBRequest_ChallengeTop_2016.h"
#include "game/ui/dialogs/TicketLimitNotifyDialog.h"
#include "game/ui/widgets/CountBadge.h"

namespace game {

COMPONENT(FooterUI)

FILL_CALLS(OverlayCalls::SetupFooter = [](const CommonData::MenuData& badges) {
    // Each bar is updated for itself; if the overlay or a bar is missing, its badges are left out
    // without an error.
    const auto& overlay = GUIOverlayManager::I();
    if (overlay && overlay->GetFooterUI()) overlay->GetFooterUI()->Setup(badges);
    if (overlay && overlay->GetHeaderUI()) overlay->GetHeaderUI()->Setup(badges);
})

namespace {

// The order must follow BUTTON, which starts with NONE = 0: index i belongs to button i + 1, so
// "gacha" at index 5 is GACHA = 6.
constexpr std::array SpriteNames = {"matchup", "pennant", "dugout", "community", "news", "gacha"};

void LeaveFor(UrlListEnum page) {
    OpenPage(Common::Url(page));
}

void OpenSameSceneAgain() {
    GuiSoundHelper::PlayOKSound();
    ReopenScene();
}

}  // namespace

void FooterUI::Show(BUTTON Now, Action SameSceneCallback) {
    SetFooterBtnSprite();
    m_SameSceneCallback = std::move(SameSceneCallback);
    SetNowButton(Now);
    Owner().SetActive(true);
}

void FooterUI::Show(BUTTON Now, bool bChangeSameScene) {
    // Without a callback a press on the current screen's button does nothing once the server check
    // is through.
    Show(Now, bChangeSameScene ? Action(OpenSameSceneAgain) : nullptr);
}

void FooterUI::Hide() {
    Owner().SetActive(false);
    // The callback belongs to the screen that showed the bar, so it must not outlive that showing.
    m_SameSceneCallback = nullptr;
}

void FooterUI::Setup(const std::optional<CommonData::MenuData>& menuData) {
    // Missing data counts as a default MenuData, so old numbers don't stay on the badges.
    const CommonData::MenuData counts = menuData.value_or(CommonData::MenuData());
    SetCommunityCount(counts.notificationCount);
    SetGachaCount(counts.gachaNotificationCount);
    SetMatchupCount(counts.dailyChallengeClearCount);
}

void FooterUI::SetCommunityCount(int count) {
    CountBadge::Show(m_CommunityCount, count, MAX_COMMUNITY_COUNT, "999");
}

void FooterUI::SetGachaCount(int count) {
    CountBadge::Show(m_GachaCount, count, MAX_GACHA_COUNT, "999");
}

void FooterUI::SetMatchupCount(int count) {
    CountBadge::Show(m_MatchupCount, count, MAX_MATCHUP_COUNT, "999");
}

void FooterUI::SetFooterBtnSprite() {
    // On the anniversary the first button takes "matchup_anniv" and "matchupA_anniv", otherwise
    // "matchup" and "matchupA". Both sprite lists need an entry for each name, or at() throws.
    const char* const suffix = GUIOverlayManager::I()->IsAnniversary() ? "_anniv" : "";
    for (size_t i = 0; i < SpriteNames.size(); ++i) {
        m_ButtonSprites.at(i)->SetSprite(fmt::format("{}{}", SpriteNames[i], suffix));
        m_ButtonActiveSprites.at(i)->SetSprite(fmt::format("{}A{}", SpriteNames[i], suffix));
    }
}

void FooterUI::SetNowButton(BUTTON buttonType) {
    for (size_t i = 0; i < m_ButtonActiveSprites.size(); ++i) {
        // DUGOUT = 3 lights the mark at index 2. NONE = 0 equals no i + 1, so it turns all marks
        // off.
        m_ButtonActiveSprites[i]->Owner().SetActive(static_cast<size_t>(buttonType) == i + 1);
    }
}

void FooterUI::CheckDailyChallenge() {
    Ask<DBRequest_ChallengeTop_2016>();
}

void FooterUI::OnClickSelect(const Ref<Node>&, int nNum) {
    // A press during a scene change is dropped, so it can't start a second one.
    if (SceneManager::I()->IsSceneChanging()) return;
    const auto button = static_cast<BUTTON>(nNum);
    if (button == BUTTON::NEWS) {
        GuiSoundHelper::PlayOKSound();
        return LeaveFor(UrlListEnum::NEWS_TOP);
    }
    StartRoutine(CheckLoginBonus(button));
}

Routine FooterUI::CheckLoginBonus(BUTTON kindButton) {
    m_Loading->SetActive(true);
    const Hold sign(Bind(this, [this] { m_Loading->SetActive(false); }));
    const JSONElement reply = co_await Ask<DBRequestCheckLoinBonus>().OrElse(&LeaveForNewsPage);
    // The loading sign goes as soon as the reply is there, not at the end of the routine, because
    // the dialogs below may wait long for the player.
    sign.LetGo();
    const auto data = CheckLoginBonusData::CreateDataFromResponse(reply);
    // The bonus comes before the ticket notice, and only one of them is shown per press. After a
    // bonus the pressed button is not followed: the player lands on the news page.
    if (!data.bonusInfo.empty()) {
        co_await PopUpLoginBonusDialog(data.infoTitle, data.bonusInfo);
    } else if (const auto& alert = data.ticketAlert) {
        co_await PopUpTicketLimitNotifyDialog(alert->expiredAt, Native::getBaseUrl() + alert->thumb,
                                              alert->url, kindButton);
    } else {
        ApplyButton(kindButton);
    }
}

Routine FooterUI::PopUpLoginBonusDialog(std::string title, std::string message) {
    if (title.empty()) title = "お知らせに移動します";
    co_await Tell(title, message);
    LeaveForNewsPage();
}

Routine FooterUI::PopUpTicketLimitNotifyDialog(std::string message, std::string textureURL,
                                               std::string url, BUTTON kindButton) {
    // The dialog receives this as its callback, and the routine sleeps on it until a number
    // arrives.
    const Answer<int> choice;
    Dialog<TicketLimitNotifyDialog>()->Show(message, textureURL, choice, true);
    const int number = co_await choice;
    // 1 goes on to the button pressed at first, 0 opens the notice's own page, and with any other
    // number the player stays here.
    if (number == 1) ApplyButton(kindButton);
    if (number == 0) OpenPage(url);
}

void FooterUI::ApplyButton(BUTTON kindButton) {
    const auto& scenes = SceneManager::I();
    const SceneType current = scenes->CurSceneType();
    // A press for the present scene makes no sound of its own here; OpenSameSceneAgain plays it
    // itself.
    auto go = [this](bool isHere, SceneType target) {
        if (!isHere) {
            GuiSoundHelper::PlayOKSound();
            OpenScene(target);
        } else if (m_SameSceneCallback) {
            m_SameSceneCallback();
        }
    };
    switch (kindButton) {
        // In the challenge variant the first test holds but the second fails, so the button leads
        // back to the normal map.
        case BUTTON::MATCHUP:
            // The challenge variant is entered under the normal map's type.
            return go(current == SceneType::MATCHUP_2016 &&
                          scenes->sceneType() != SceneType::MATCHUP_CHALLENGE_2016,
                      SceneType::MATCHUP_2016);
        case BUTTON::PENNANT:
            GuiSoundHelper::PlayOKSound();
            return LeaveFor(UrlListEnum::PENNANT);
        case BUTTON::DUGOUT:
            // Any of these three counts as being there, so a press in Dugout_Tradestorage runs the
            // callback and doesn't open DUGOUT_2016.
            return go(current == SceneType::Dugout || current == SceneType::Dugout_Tradestorage ||
                          current == SceneType::DUGOUT_2016,
                      SceneType::DUGOUT_2016);
        case BUTTON::COMMUNITY:
            return go(current == SceneType::COMMUNITY_TOP, SceneType::COMMUNITY_TOP);
        case BUTTON::GACHA:
            GuiSoundHelper::PlayOKSound();
            return LeaveFor(UrlListEnum::GACHA);
        case BUTTON::NONE:
        // OnClickSelect has already dealt with NEWS, before the server is asked.
        case BUTTON::NEWS:
            return;
    }
}

}  // namespace game
