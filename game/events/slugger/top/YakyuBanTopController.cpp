/*
 * Runs the top of the event as a chain of coroutines. ShowTopView asks the server for the top
 * record, and OpenTop shows it and then goes through the story, tutorials, resume question,
 * finished worlds and rewards one after another. Choosing a battle leads through the checks for a
 * broken-off play, energy and rush to the matching screen, and from there to the batting scene.
 * All of it shares m_TopData, which has to exist before anything but the first request, and
 * m_bTouchEnable, which keeps taps away while a step is under way. Choices for the batting scene
 * are left in static fields, since this controller goes with its scene.
 */
#include "game/events/slugger/top/YakyuBanTopController.h"

#include "engine/data/Date.h"
#include "game/app/BrokenOffPlays.h"
#include "game/app/SceneType.h"
#include "game/app/UtilSystem.h"
#include "game/events/slugger/DBRequestYakyuBan.h"
#include "game/events/slugger/hud/YakyuBanDialogs.h"
#include "game/events/slugger/top/AllClearDialog.h"
#include "game/events/slugger/top/YakyuBanTopDialogs.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/EnergyRecovery.h"
#include "game/ui/dialogs/OpinionBoxConfirmDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(YakyuBanTopController)

using YakyuBan::TopData;

// The opening

void YakyuBanTopController::GameStart(Action onReady) {
    m_Callback = std::move(onReady);
    ShowTopView();
}

void YakyuBanTopController::ShowTopView() {
    // Taps stay off from here until ShowtopViewComplete has nothing more to announce.
    m_bTouchEnable = false;
    m_Matching->Owner().SetActive(false);
    StartRoutine(GetTopData());
}

Routine YakyuBanTopController::GetTopData() {
    const JSONElement reply = co_await Ask<DBRequestYakyuBan_Top>().OrElse(LeaveForNews);
    // An empty reply is treated like a failed request: nothing is shown and the player leaves for
    // the news.
    if (!reply) co_return LeaveForNews();
    // Created by the first reply and filled anew by later ones. Until then OnFrame has nothing to
    // work on and returns.
    if (!m_TopData) m_TopData.emplace();
    m_TopData->Deserialize(reply);
    co_await OpenTop();
}

void YakyuBanTopController::SetUpTopView() {
    StartRoutine(OpenTop());
}

Routine YakyuBanTopController::OpenTop() {
    ShowHeader();
    const bool hasStory = m_TopData->storyStageId != 0;
    if (!hasStory) m_Top->Show(*m_TopData, *this);
    // Taken out of the member before use, so that it can't run again when SetUpTopView comes back
    // here. With a story it is dropped without being run.
    const auto onReady = std::exchange(m_Callback, nullptr);
    if (hasStory)
        co_await ShowStory();  // it uncovers the scene
    else if (onReady)
        onReady();
    co_await ShowtopViewComplete();
}

bool YakyuBanTopController::IsOver() const {
    return m_TopData->eventStatus == 0 || m_TopData->eventStatus == 4;
}

void YakyuBanTopController::ShowHeader() {
    m_HeaderTitle->SetText(
        IsOver() ? "本イベントは終了しました"
                 : UtilSystem::UnixtimeToString(m_TopData->endEventUTime, "MM/dd HH:mm") + "まで");
    m_DailyTime->SetText("");
}

Routine YakyuBanTopController::ShowStory() {
    const std::function<void()> hide = [this] {
        m_Header->SetActive(false);
        m_Top->Owner().SetActive(false);
    };
    // The stage is set to 0 before the story starts, so a later OpenTop with the same record
    // doesn't play it twice. The header and top are hidden by the callback, at the moment
    // PlayStory picks, and come back when it has finished.
    co_await PlayStory(std::exchange(m_TopData->storyStageId, 0), hide);
    m_Header->SetActive(true);
    m_Top->Show(*m_TopData, *this);
}

// The order matters: explanations come first, then whatever leads to another scene, then news that
// leaves the player here. The resume question and the finished round return early, so what stands
// below them is skipped and taps aren't switched on here.
Routine YakyuBanTopController::ShowtopViewComplete() {
    using enum TutorialIds;
    for (const TutorialIds id :
         {YAKYUBAN_TOP1, YAKYUBAN_RUSH, YAKYUBAN_RUSH_DAILY_ADD, YAKYUBAN_INFO_PANEL_DEPLOY,
          YAKYUBAN_PERFECT_BONUS, YAKYUBAN_ITEM_PANEL_TOP}) {
        co_await Explain(id);
    }
    if (TryToResume()) {
        co_await AskForResume();
        co_return;
    }
    if (m_TopData->finishRound) {
        co_await ShowFinishedRound();
        co_return;
    }
    if (m_TopData->finishWorld) {
        co_await m_Top->ShowNewWorld(*m_TopData);
        // Cleared once shown, because returning from the matching screen runs this again on the
        // same record.
        m_TopData->finishWorld = false;
    }
    while (!m_TopData->m_lstRankingIncentives.empty()) co_await ShowReward();
    m_bTouchEnable = true;
}

bool YakyuBanTopController::TryToResume() {
    // The status is tested first, so the stored play is asked about only if the server knows of an
    // unfinished batting.
    return m_TopData->battingStatus == 1 &&
           World::Get<BrokenOffPlays>().TryToResume(SceneType::YAKYUBAN_BATTING, IsOver());
}

Routine YakyuBanTopController::AskForResume() {
    constexpr int help = 0, resume = 1;
    // In light mode the player is told and not asked; the batting always resumes.
    if (m_TopData->lightMode) {
        co_await Tell("中断されたバッティングがあります", "中断されたバッティングから再開します。");
    } else {
        const int choice = co_await Dialog<ResumeDialog>()->Show();
        if (choice == help) ChangeHelpScene();
        // Help opens its page and then ends here too, as only the resume answer goes on to the
        // batting scene.
        if (choice != resume) co_return;
    }
    // A resumed batting has no newly chosen opponent, so both numbers are zeroed and the restart
    // mark is set instead.
    TopData::m_SelectUserID = TopData::m_SelectPitcherIndex = 0;
    TopData::m_RestartID = 1;
    OpenScene(SceneType::YAKYUBAN_BATTING);
}

Routine YakyuBanTopController::ShowFinishedRound() {
    // The end of the round replaces the announcement of a new world.
    m_TopData->finishWorld = false;
    co_await m_Top->ShowAllWorld();
    co_await Dialog<AllClearDialog>()->Show(*m_TopData);
    co_await Explain(TutorialIds::YAKYUBAN_ALL_WORLD_CLEAR);
    ChangeRankingScene();
}

Routine YakyuBanTopController::ShowReward() {
    auto& rewards = m_TopData->m_lstRankingIncentives;
    // Has to be a copy: the erase below would leave a reference pointing at the next reward or at
    // nothing. Erasing is also what ends the loop in ShowtopViewComplete.
    const CommonData::IncentiveData reward = rewards.front();
    rewards.erase(rewards.begin());
    const std::string title = reward.title.empty() ? "ポイント獲得報酬" : reward.title;
    const std::string text = reward.GetText(CommonData::IncentiveData::TEXTTYPE::GET);
    const std::vector pictures{reward.GetImgUrl()};
    co_await ShowGain(title, text, pictures);
}

void YakyuBanTopController::OnFrame() {
    if (!m_TopData) return;
    // Shown as hours and minutes, seconds cut off: 7500 seconds left give 02:05. Whole days are
    // dropped by the % 24, so 90000 seconds give 01:00. Past the end, or in any status but 1, the
    // text is empty.
    const int64_t left = m_TopData->endDailyUTime - Date::Now();
    m_DailyTime->SetText(
        left < 0 || m_TopData->eventStatus != 1
            ? ""
            : fmt::format("本日の残り時間: {:02}:{:02}", left / 3600 % 24, left / 60 % 60));
    // Refreshed even while the top is hidden, since the battle checks read the energy too.
    m_TopData->m_Energy.RefreshEnergy();
    if (m_Top->Owner().ActiveInTree()) {
        m_Top->OnUpdate(m_TopData->m_Energy.energy, m_TopData->m_Energy.RefreshSec());
    }
}

// Ways out

void YakyuBanTopController::ChangeHelpScene() {
    OpenPage("/eventslugger/help");
}

void YakyuBanTopController::ChangeBoardScene() {
    OpenPage(fmt::format("/community/board?boardId=36&from=eventSlugger&t={}&v={}", Date::Now(),
                         m_TopData->ver));
}

void YakyuBanTopController::ChangeRankingScene() {
    OpenScene(SceneType::YAKYUBAN_RANKING);
}

void YakyuBanTopController::ChangeSPDugout() {
    OpenScene(SceneType::DUGOUT_SOC_2016);
}

void YakyuBanTopController::CloseYakyuban() {
    GuiSoundHelper::PlayOKSound();
    OpenScene(SceneType::MATCHUP_2016);
}

void YakyuBanTopController::ShowOpinionBox() {
    Dialog<OpinionBoxConfirmDialog>()->Show(
        Bind(this, &YakyuBanTopController::OpinionBoxConfirmDialogCallback));
}

void YakyuBanTopController::OpinionBoxConfirmDialogCallback(int select) {
    if (select == UtilUIDialogBase::YES) {
        OpenPage(fmt::format("/help/opinionbox?et={}", m_TopData->et));
    } else {
        // Staying here needs the taps back; a yes opens the page instead.
        m_bTouchEnable = true;
    }
}

void YakyuBanTopController::ResetEventData() {
    StartRoutine(ReloadAfter(Ask<DBRequestYakyuBan_Reset>()));
}

// The answer is taken by value because the coroutine goes on using it after the caller has
// returned. The top is then asked for again, so the screen shows the server's state and not a
// guess at the change.
Routine YakyuBanTopController::ReloadAfter(ServerAnswer change) {
    co_await change.OrElse(LeaveForNews);
    ShowTopView();
}

// A battle

void YakyuBanTopController::PushSelectBattle() {
    StartRoutine(ChooseBattle());
}

Routine YakyuBanTopController::ChooseBattle() {
    constexpr int start = 0, close = -1;
    if (TryToResume()) {  // another battle would take its place
        co_await AskForResume();
        co_return;
    }
    // One battle costs at least 1 energy, so with 0 the player is sent to the recovery dialog.
    if (m_TopData->m_Energy.energy < 1) {
        co_await NotifyLackOfEnergy();
        co_return;
    }
    // A rush is offered only in world 1, with none running and at least one left.
    if (!m_TopData->rush && m_TopData->worldId == 1 && m_TopData->GetTotalRushCount() >= 1) {
        const int choice = co_await Dialog<DynamiteRushDialog>()->Show(*m_TopData);
        if (choice == close) {
            m_bTouchEnable = true;
            co_return;
        }
        // Closing has already returned above, so any answer other than start means playing without
        // a rush.
        TopData::m_StartRushMode = choice == start ? 1 : 0;
    }
    co_await ShowMatching();
}

Routine YakyuBanTopController::NotifyLackOfEnergy() {
    co_await Tell("エナジーが足りません",
                  "エナジーが足りません\nエナジーを回復してから再度選択してください");
    // Starts a routine of its own; this one ends without waiting for the recovery.
    ShowRecoverDialog();
}

void YakyuBanTopController::ShowSelectBattle() {
    StartRoutine(ShowMatching());
}

Routine YakyuBanTopController::ShowMatching() {
    // Checked again because ShowSelectBattle comes here without passing through ChooseBattle.
    if (m_TopData->m_Energy.energy < 1) {
        co_await NotifyLackOfEnergy();
        co_return;
    }
    // Off before the request, so that a second tap can't start another one while the first is
    // under way.
    m_bTouchEnable = false;
    m_Top->Owner().SetActive(false);
    const JSONElement reply = co_await Ask<DBRequestYakyuBan_SelectBattle>().OrElse(LeaveForNews);
    m_SelectBattleData = YakyuBan::SelectBattleData::Deserialize(reply);
    m_Matching->Show(*m_TopData, m_SelectBattleData, *this);
    UtilTutorial::ShowTutorialQueue(
        {TutorialIds::YAKYUBAN_BATTLE_SELECT, TutorialIds::YAKYUBAN_ASSISTGAUGE_OPTION});
    m_bTouchEnable = true;
}

void YakyuBanTopController::SelectBattle(int userId, int index) {
    TopData::m_SelectUserID = userId;
    TopData::m_SelectPitcherIndex = index;
    // What was saved of an earlier batting is cleared before the scene opens, so that the new
    // battle doesn't pick it up.
    YakyuBanData::ClearSaveData();
    YakyuBanData::stgPanelMessage.clear();
    OpenScene(SceneType::YAKYUBAN_BATTING);
}

void YakyuBanTopController::ShowAssistGaugeOption() {
    Dialog<AssistGaugeOptionDialog>()->Show(Bind(this, [this](int) { m_bTouchEnable = true; }));
}

void YakyuBanTopController::ShowPanelPositionDialog(int worldId) {
    StartRoutine(ShowPanels(worldId));
}

Routine YakyuBanTopController::ShowPanels(int worldId) {
    // Each world is asked for once and then served from the cache for as long as this controller
    // lives.
    if (!m_CachePanelInfo.contains(worldId)) {
        const JSONElement reply =
            co_await Ask<DBRequestWorldPanelInfo>(worldId).OrElse(LeaveForNews);
        Log::Info("json = {}", reply.ToString());
        m_CachePanelInfo[worldId] = YakyuBanData::BattingPanel::ReadList(reply);
    }
    co_await Dialog<PanelPositionDialog>()->Show(m_CachePanelInfo[worldId]);
    m_bTouchEnable = true;
}

// Energy

void YakyuBanTopController::ShowRecoverDialog() {
    StartRoutine(RecoverEnergy());
}

EnergyStock YakyuBanTopController::Stock() const {
    const auto& user = m_TopData->userData;
    return {.energy = m_TopData->m_Energy.energy,
            .greetings = m_TopData->m_Energy.EnableGreetedCount(),
            .balls = user.bc,
            .stamina = user.stamina(),
            .maxStamina = user.staminaMax(),
            .cost = user.cost(),
            .maxCost = user.costMax(),
            .cans = m_TopData->itemData.potionCount,
            .lightCans = m_TopData->itemData.potionLightCount};
}

Routine YakyuBanTopController::RecoverEnergy() {
    auto recovery = EnergyRecovery::With<EnergyRecoverDialog, EnergyRecoverConfirmDialog>();
    recovery.rules.most = m_TopData->m_Energy.maxEnergy;
    // A function and not a value, so the dialogs can read the current stock whenever they need it;
    // energy may refresh while they are open.
    recovery.stock = [this] { return Stock(); };
    co_await recovery.Ask();
    if (recovery.isFull) co_await Tell("エナジー回復", "エナジーが満タンです。");
    m_bTouchEnable = true;
    if (recovery.way == EnergyWay::GREETING) OpenPage("/friend/list");
    const auto item = EVENT::RecoveryItemOf(recovery.way, recovery.isAll);
    // Ways that use no item end here without a request.
    if (item == EVENT::ENERGY_RECOVERY_ITEM::NONE) co_return;
    const JSONElement reply =
        co_await Ask<DBRequestSluggerRecover>(item, recovery.count).OrElse(LeaveForNews);
    // The reply is merged into the record first, as the top is then drawn from it.
    m_TopData->Update(reply);
    m_Matching->Owner().SetActive(false);  // where the button may have been
    m_Top->Show(*m_TopData, *this);
}

}  // namespace game
