#include "game/events/challengeworld/EventWorldTopScene.h"

#include "engine/data/Date.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/data/UtilJSON.h"
#include "game/events/challengeworld/EventWorldLeague.h"
#include "game/events/challengeworld/EventWorldRequests.h"
#include "game/events/challengeworld/EventWorldTopIncentiveUI.h"
#include "game/events/challengeworld/EventWorldTopUI.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/ui/Exchange.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"

namespace game {

using namespace EventWorld;

COMPONENT(EventWorldTopScene)

/// An error leads out of the event.
template <class Request, class... Args>
void EventWorldTopScene::Ask(CheckedRequest::Reply onReply, Args... args) {
    Exchange{.success = CheckedRequest::Reply(Bind(this, std::move(onReply))),
             .failure = Bind(this, [] { SceneManager::I()->ForceChangeSceneToNews(); }),
             .showsConnecting = !SceneManager::I()->IsSceneChanging()}
        .Send<Request>(args...);
}

void EventWorldTopScene::onEnterScene() {
    m_Atlases.LoadAtlas();
    Ask<DBRequestEventWorld_TOP>([this](const JSONElement& reply) { GameStart(reply); });
}

void EventWorldTopScene::onLeaveScene() {
    const auto& overlay = GUIOverlayManager::I();
    overlay->GetHeaderUI()->Hide();
    overlay->GetFooterUI()->Hide();
    m_Atlases.UnloadAtlas();
}

void EventWorldTopScene::GameStart(const JSONElement& reply) {
    m_Data.Deserialize(reply);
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

void EventWorldTopScene::OpenPage(const std::string& path) const {
    if (!IsEnabledTransition()) return;
    const std::string page = fmt::format("{}t={}&v={}", path, Date::Now(), m_Data.ver);
    SceneManager::I()->changeSceneToWeb(page, false, ScreenAnimation::Type::BLACK_FADE);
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
    SceneManager::I()->changeScene(
        SceneManager::GetToWebArg(fmt::format("/help/opinionbox?et={}", m_Data.et)));
}

// Prizes

void EventWorldTopScene::Draw(int drawCount) {
    if (!IsEnabledTransition()) return;
    if (m_Data.userTobboTicket < drawCount * m_Data.tobboTicketPerLot) {
        return Dialog<InfomationDialog>()->Show("トッボチケット", "トッボチケットが足りません",
                                                nullptr, true);
    }
    Ask<DBRequestEventWorld_Lottery>(
        [this](const JSONElement& reply) { DBRequestLotteryCallback(reply); }, drawCount);
}

void EventWorldTopScene::DBRequestLotteryCallback(const JSONElement& reply) {
    Lottery lottery;
    lottery.Deserialize(reply);
    if (const auto& notice = lottery.dialog) {
        return Dialog<InfomationDialog>()->Show(notice->title, GetDialogMessage(notice->messages),
                                                nullptr, true);
    }
    m_TopUi->RefreshUserTicketCount(lottery.userTobboTicket);
    SetBox(lottery.incentiveBox);
    Dialog<EventWorldTopIncentiveUI>()->Show(lottery);
}

void EventWorldTopScene::SetBox(const std::shared_ptr<IncentiveBox>& box) {
    if (box) m_Data.incentiveBox = box;  // else the old one is still there
    m_TopUi->SetupIncentiveBox(m_Data.incentiveBox);
}

void EventWorldTopScene::DBRequestBoxReset() {
    const int box = m_Data.incentiveBox ? m_Data.incentiveBox->boxId : 0;
    Ask<DBRequestEventWorld_BoxReset>(
        [this](const JSONElement& reply) { DBRequestBoxResetCallback(reply); }, box,
        static_cast<int>(m_BoxResetState));
}

void EventWorldTopScene::DBRequestBoxResetCallback(const JSONElement& reply) {
    constexpr const char* title = "お楽しみBOXリセット";
    const auto answer = UtilJSON::Deserialize<BoxReset, IncentiveBox>(reply);
    m_BoxResetState = static_cast<BoxResetState>(answer.state);
    if (m_BoxResetState == BoxResetState::SHOW_POPUP) {
        const auto onChoice = [this](int choice) {
            if (choice == UtilUIDialogBase::YES) return DBRequestBoxReset();
            m_BoxResetState = BoxResetState::DEFAULT;
        };
        return Dialog<YesNoDialog2016>()->Show(title, GetDialogMessage(answer.message),
                                               Bind(this, onChoice), true);
    }
    const bool isDone = m_BoxResetState == BoxResetState::COMPLETE;
    m_BoxResetState = BoxResetState::DEFAULT;
    if (!isDone) return;
    SetBox(answer.incentiveBox);
    Dialog<InfomationDialog>()->Show(title, "お楽しみBOXをリセットしました。", nullptr, true);
}

// Rankings

void EventWorldTopScene::DBRequestLeague() {
    if (!IsEnabledTransition()) return;
    Ask<DBRequestEventWorld_League>(
        [this](const JSONElement& reply) { DBRequestLeagueCallback(reply); });
}

void EventWorldTopScene::DBRequestLeagueCallback(const JSONElement& reply) {
    League league;
    league.Deserialize(reply);
    StartRoutine(Turn([this, league] {
        GUIOverlayManager::I()->GetHeaderUI()->Hide();
        m_LeagueUI->Show(
            league, m_Data, [this] { LeagueHide(); }, [this] { DBRequestRanking(true); },
            [this] { DBRequestRanking(false); });
        HideTop();
    }));
}

void EventWorldTopScene::LeagueHide() {
    StartRoutine(Turn([this] {
        GUIOverlayManager::I()->GetHeaderUI()->Show();
        m_LeagueUI->Hide();
        ShowTop();
    }));
}

Routine EventWorldTopScene::Turn(std::function<void()> change) {
    const auto overlay = GUIOverlayManager::I();
    const Hold touches = overlay->HoldTouches();
    const Answer<> black;
    overlay->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::BLACK, black);
    co_await black;
    overlay->FrontScreenFadeOut(nullptr);
    change();
}

void EventWorldTopScene::DBRequestRanking(bool oneTime) {
    if (!IsEnabledTransition()) return;
    Ask<DBRequestEventWorld_Ranking>(
        [this, oneTime](const JSONElement& reply) { DBRequestRankingCallback(reply, oneTime); },
        oneTime);
}

void EventWorldTopScene::DBRequestRankingCallback(const JSONElement& reply, bool oneTime) {
    Ranking ranking;
    ranking.Deserialize(reply);
    oneTime ? m_LeagueUI->ChangeOneTimeRanking(&ranking) : m_LeagueUI->ChangeTotalRanking(&ranking);
}

}  // namespace game
