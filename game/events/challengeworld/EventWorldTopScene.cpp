/*
 * Loads the challenge world's data on entry, fills the header, footer and top screen from it, and
 * carries out what the buttons ask for. m_Data is handed to the top screen by reference, so both
 * work on the same ticket count and prize box. Requests run as coroutines that wait for the
 * server's reply before they change the screen. The league page takes the place of the top screen
 * and the header, and LeagueHide brings both back.
 */
#include "game/events/challengeworld/EventWorldTopScene.h"

#include "engine/data/Date.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/data/UtilJSON.h"
#include "game/events/challengeworld/EventWorldLeague.h"
#include "game/events/challengeworld/EventWorldRequests.h"
#include "game/events/challengeworld/EventWorldTopIncentiveUI.h"
#include "game/events/challengeworld/EventWorldTopUI.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/ui/Ask.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"

namespace game {

using namespace EventWorld;

COMPONENT(EventWorldTopScene)

void EventWorldTopScene::onEnterScene() {
    m_Atlases.LoadAtlas();
    StartRoutine(GameStart());
}

// The header and footer belong to the overlay manager, not to this scene, so they are put away by
// hand. Unloading the atlases pairs with the load in onEnterScene.
void EventWorldTopScene::onLeaveScene() {
    const auto& overlay = GUIOverlayManager::I();
    overlay->GetHeaderUI()->Hide();
    overlay->GetFooterUI()->Hide();
    m_Atlases.UnloadAtlas();
}

Routine EventWorldTopScene::GameStart() {
    const JSONElement reply = co_await Ask<DBRequestEventWorld_TOP>();
    // Everything below reads m_Data, so the reply has to be unpacked before the screen is set up.
    m_Data.Deserialize(reply);
    ScreenCalls::SetChallengeUserLevel(m_Data.user.lv);
    notifyEndPrepareScene();
    const auto& overlay = GUIOverlayManager::I();
    overlay->GetHeaderUI()->Setup(m_Data.user, m_Data.menuData);
    overlay->GetHeaderUI()->Show();
    overlay->GetFooterUI()->Setup(m_Data.menuData);
    overlay->GetFooterUI()->Show(FooterUI::BUTTON::MATCHUP, nullptr);
    ShowTop();
    m_TopUi->Setup(m_Data, *this);
    SoundCalls::PlayBGMById("402-25", 1);
}

void EventWorldTopScene::ShowTop() {
    m_TopUi->Show();
}

void EventWorldTopScene::HideTop() {
    m_TopUi->Hide();
}

// Callers that get false return at once, so a tap during a fade or a scene change is dropped, not
// kept for later.
bool EventWorldTopScene::IsEnabledTransition() {
    const auto& overlay = GUIOverlayManager::I();
    return !overlay->IsActiveBlockTouch() && !overlay->IsFrontFadeIn() &&
           !overlay->IsDuringFadeOut() && !SceneManager::I()->IsSceneChanging();
}

// Ways out

void EventWorldTopScene::ChangeMatchupScene() {
    if (!IsEnabledTransition() || !m_Data.eventInfo) return;
    MatchupSceneRoot::SetStartWorldId(m_Data.eventInfo->id);
    OpenScene(SceneType::MATCHUP_2016);
}

// The path must end in "?" or "&", because the time and version are appended directly:
// "/challengeworld2016/help?" becomes "/challengeworld2016/help?t=...&v=...".
void EventWorldTopScene::OpenPage(const std::string& path) const {
    if (!IsEnabledTransition()) return;
    const std::string page = fmt::format("{}t={}&v={}", path, Date::Now(), m_Data.ver);
    // The qualifier is needed: a plain OpenPage would find this method again instead of the free
    // function.
    game::OpenPage(page);
}

void EventWorldTopScene::ChangeHelpScene() {
    OpenPage("/challengeworld2016/help?");
}

void EventWorldTopScene::ChangeBoardScene() {
    OpenPage("/community/board?boardId=36&from=challengeWorld&");
}

void EventWorldTopScene::ChangeBoxIncentiveScene() {
    OpenPage("/challengeworld2016/boxincentive?");
}

void EventWorldTopScene::ChangeOpinionBoxScene() {
    game::OpenPage(fmt::format("/help/opinionbox?et={}", m_Data.et));
}

// Prizes

Routine EventWorldTopScene::Draw(int drawCount) {
    if (!IsEnabledTransition()) co_return;
    // Stops a draw that can't be paid for before the server is asked. At 3 tickets a draw, ten
    // draws need 30: 29 are refused, exactly 30 pass.
    if (m_Data.userTobboTicket < drawCount * m_Data.tobboTicketPerLot) {
        Tell("トッボチケット", "トッボチケットが足りません");
        co_return;
    }
    const JSONElement reply =
        co_await Ask<DBRequestEventWorld_Lottery>(drawCount).WithSign().OrElse(LeaveForNews);
    Lottery lottery;
    lottery.Deserialize(reply);
    // A notice from the server takes the place of the prizes; the ticket count and the box stay as
    // they were.
    if (const auto& notice = lottery.dialog) {
        Tell(notice->title, GetDialogMessage(notice->messages));
        co_return;
    }
    // The server's count also lands in m_Data through the top screen, so the next draw is checked
    // against it.
    m_TopUi->RefreshUserTicketCount(lottery.userTobboTicket);
    SetBox(lottery.incentiveBox);
    Dialog<EventWorldTopIncentiveUI>()->Show(lottery);
}

void EventWorldTopScene::SetBox(const std::shared_ptr<IncentiveBox>& box) {
    if (box) m_Data.incentiveBox = box;  // else the old one is still there
    m_TopUi->SetupIncentiveBox(m_Data.incentiveBox);
}

/// The server may have a question first. Yes asks it again.
Routine EventWorldTopScene::ResetBox() {
    constexpr const char* title = "お楽しみBOXリセット";
    auto state = BoxResetState::DEFAULT;
    BoxReset answer;
    // The first request carries DEFAULT. If the answer is SHOW_POPUP, Yes repeats the request with
    // that state, while No ends the loop with the state still at SHOW_POPUP, and the check below
    // then leaves the box alone.
    do {
        const int box = m_Data.incentiveBox ? m_Data.incentiveBox->boxId : 0;
        const JSONElement reply =
            co_await Ask<DBRequestEventWorld_BoxReset>(box, state).WithSign().OrElse(LeaveForNews);
        answer = UtilJSON::Deserialize<BoxReset, IncentiveBox>(reply);
        state = static_cast<BoxResetState>(answer.state);
        if (state != BoxResetState::SHOW_POPUP) break;
    } while (co_await AskYesNo(title, GetDialogMessage(answer.message)));
    if (state != BoxResetState::COMPLETE) co_return;
    SetBox(answer.incentiveBox);
    Tell(title, "お楽しみBOXをリセットしました。");
}

// Rankings

Routine EventWorldTopScene::ShowLeague() {
    if (!IsEnabledTransition()) co_return;
    const JSONElement reply =
        co_await Ask<DBRequestEventWorld_League>().WithSign().OrElse(LeaveForNews);
    League league;
    league.Deserialize(reply);
    // The league is captured by value because the page turn runs as its own routine and may
    // outlast this one, along with its locals.
    StartRoutine(TurnPage([this, league] {
        GUIOverlayManager::I()->GetHeaderUI()->Hide();
        m_LeagueUI->Show(
            league, m_Data, [this] { LeagueHide(); }, [this] { DBRequestRanking(true); },
            [this] { DBRequestRanking(false); });
        HideTop();
    }));
}

void EventWorldTopScene::LeagueHide() {
    // Undoes the swap that ShowLeague made, also inside the page turn.
    StartRoutine(TurnPage([this] {
        GUIOverlayManager::I()->GetHeaderUI()->Show();
        m_LeagueUI->Hide();
        ShowTop();
    }));
}

Routine EventWorldTopScene::ShowRanking(bool oneTime) {
    if (!IsEnabledTransition()) co_return;
    const JSONElement reply =
        co_await Ask<DBRequestEventWorld_Ranking>(oneTime).WithSign().OrElse(LeaveForNews);
    Ranking ranking;
    ranking.Deserialize(reply);
    // The ranking is a local of this coroutine, so the pointer is good only until the coroutine
    // ends.
    oneTime ? m_LeagueUI->ChangeOneTimeRanking(&ranking) : m_LeagueUI->ChangeTotalRanking(&ranking);
}

}  // namespace game
