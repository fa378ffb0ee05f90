/*
 * Runs the top scene of the event: it loads the data, decides which view comes first and carries
 * out what the views ask for. Entering the scene starts GameStart, which fetches the top data and
 * hands over to Open for the story, the first view and the notice of a new difficulty. Later
 * changes go through ChangeState, which hides the old view and shows the next. m_IsOnTouchEnable
 * is the gate they share: a step that must not be disturbed closes it, and whoever finishes that
 * step has to open it again, or taps stay dead. The views read their data through TopData().
 */
#include "game/events/panelpitching/top/StruckoutTopManager.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "engine/files/Settings.h"
#include "game/app/BrokenOffPlays.h"
#include "game/app/PerVisit.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/dugout/data/DugoutData.h"
#include "game/events/panelpitching/DBRequestStruckout.h"
#include "game/events/panelpitching/StruckoutManager.h"
#include "game/events/panelpitching/top/Struckout_EnergyRecoverDialog.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "game/ui/dialogs/OpinionBoxConfirmDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::Struckout {

COMPONENT(StruckoutTopManager)
COMPONENT(StruckoutTopScene)

namespace {

const PerVisit s_perVisit{StruckoutTopData::IsJumpSelectStage};

constexpr const char* EventTitle = "zevi・veveradu";

void PlayMusic() {
    SoundCalls::PlayBGMById("381-22", 1);
}

}  // namespace

void StruckoutTopManager::OnBegin() {
    StruckoutTopScene::LoadAtlas(m_TopAtlas, AssetBundleId::STRUCK_OUT, "StruckoutTop");
}

void StruckoutTopManager::OnDestroy() {
    StruckoutTopScene::UnloadAtlas(m_TopAtlas);
    Resources::DestroyUnused();
}

// Two conditions hold back taps: the gate of this class and a running scene change. Code that
// opens the gate right after OpenScene relies on the second one.
bool StruckoutTopManager::IsOnTouchEnable() const {
    return m_IsOnTouchEnable && !SceneManager::I()->IsSceneChanging();
}

// The opening

void StruckoutTopManager::OnEnterScene() {
    StartRoutine(GameStart());
}

Routine StruckoutTopManager::GameStart() {
    // A failed request leads to the news page; the rest of the opening needs the reply.
    const JSONElement reply = co_await Ask<DBRequestStruckoutTop>().OrElse(LeaveForNewsPage);
    // Starts from empty data, so nothing of an earlier reply remains in fields the new one doesn't
    // fill.
    m_TopData = {};
    try {
        m_TopData.Deserialize(reply);
    } catch (const std::exception& error) {
        Log::Error("the top can't be read: {}", error.what());
        co_return LeaveForNewsPage();
    }
    m_CommonUI->InitHeader();
    GUIOverlayManager::I()->GetFooterUI()->Setup(m_TopData.menu);
    // A saved pitching result belongs to a game in progress. Without one it is dropped, so it
    // can't be taken up by a later game.
    if (!m_TopData.isPitching) Settings::Delete(StruckoutManager::PITCHING_RESULT_PLAYER_PREFS_KEY);
    StartRoutine(Open());
    PlayMusic();
    // Open waits for m_Uncovered before it shows a new difficulty, so this call must be reached
    // for that notice to appear.
    SceneManager::I()->notifyEndPrepareScene(m_Uncovered);
}

Routine StruckoutTopManager::Open() {
    if (m_TopData.storyStageId != 0) {
        const std::function<void()> hide = [this] { m_CommonUI->HideHeaderUI(); };
        // The id is set to 0 as it is handed over, so the story plays once for each reply.
        co_await PlayStory(std::exchange(m_TopData.storyStageId, 0), hide);
        PlayMusic();  // the story had its own
    }
    OpenView();
    co_await m_Uncovered;
    // -1 means that no difficulty has just been unlocked.
    if (m_TopData.unlockRank() == -1) co_return;
    // Showing the stage selection may have started a lesson, which keeps the gate closed until it
    // ends. ResumeGame closes the gate and doesn't open it again, so the notice can't cover a
    // resumed game.
    co_await Until([this] { return IsOnTouchEnable(); });  // after lessons, never in a game
    co_await ShowNewLevel();
}

// Chooses the first view. The stage selection comes up when the last game asked for it and
// pitching is possible, or when a difficulty was unlocked. An interrupted game outranks both: the
// overview is shown and the game resumes over it. For example, a jump request after closing time
// with unlockRank() at -1 ends at the overview.
void StruckoutTopManager::OpenView() {
    const bool isOver = m_TopData.eventStatus == 0 || m_TopData.eventStatus == 5;
    const bool isInterrupted = TryToResume(isOver);
    // Reads and clears the request in one step, even if it isn't followed, so it can't affect the
    // next visit.
    const bool isNextGame = std::exchange(StruckoutTopData::IsJumpSelectStage, false);
    const bool isChoosing =
        (isNextGame && m_TopData.PitchingEnable()) || m_TopData.unlockRank() != -1;
    if (isChoosing && !isInterrupted) {
        ShowStageSelect();
    } else {
        ShowTop();
    }
    if (isInterrupted) StartRoutine(ResumeGame());
}

// BrokenOffPlays is only asked when the server data says that a game is running.
bool StruckoutTopManager::TryToResume(bool isOver) {
    return m_TopData.isPitching &&
           World::Get<BrokenOffPlays>().TryToResume(SceneType::STRUCK_OUT, isOver);
}

Routine StruckoutTopManager::ResumeGame() {
    m_IsOnTouchEnable = false;
    co_await Tell("イベント再開", "前回のイベントが中断されています。\nピッチングを再開します。");
    // No stage is chosen when resuming, so the id is 0.
    PlayGame(0);
}

Routine StruckoutTopManager::ShowNewLevel() {
    Answer<> shown;
    m_IsOnTouchEnable = false;
    m_NewLevelUI->Owner().SetActive(true);
    m_NewLevelUI->ShowHide(true, shown);
    co_await shown;
    m_NewLevelUI->Owner().SetActive(false);
    // The gate opens before the lesson is tried, because PlayTutorial returns without touching it
    // when the lesson was already seen. If there is one to play, it closes the gate again.
    OpenGate();
    PlayTutorial(TutorialIds::STRUCKOUT_NEXT_LEVEL);
}

// Views

void StruckoutTopManager::ShowTop() {
    m_TopUI->Show();
    m_CommonUI->ShowTopHeader();
    m_State = StruckoutTopState::Top;
    OpenGate();
}

void StruckoutTopManager::ShowStageSelect() {
    m_StageUI->Show();
    m_CommonUI->ShowTopHeader();
    m_State = StruckoutTopState::SelectStage;
    OpenGate();
    // HaveData is true while a lesson is still to be shown. The first lesson has priority; once it
    // is done the second is offered, and PlayTutorial skips that too when it has been seen.
    const bool isFirst = UtilTutorial::HaveData(TutorialIds::STRUCKOUT_STAGE_SELECT);
    PlayTutorial(isFirst ? TutorialIds::STRUCKOUT_STAGE_SELECT
                         : TutorialIds::STRUCKOUT_STAGE_SELECT_2);
}

// ChangeState has already closed the gate and hidden the old view. m_State keeps its old value
// until the reply is here, and only then does the gate open.
Routine StruckoutTopManager::ShowRanking() {
    const JSONElement reply = co_await Ask<DBRequestStruckoutRanking>().OrElse(LeaveForNewsPage);
    m_RankingData = {};
    m_RankingData.Deserialize(reply);
    m_CommonUI->ShowRankingHeader();
    m_RankingUI->Show();
    m_State = StruckoutTopState::Ranking;
    OpenGate();
}

void StruckoutTopManager::HideView() {
    if (m_State == StruckoutTopState::Top) m_TopUI->Hide();
    if (m_State == StruckoutTopState::SelectStage) m_StageUI->Hide();
    if (m_State == StruckoutTopState::Ranking) m_RankingUI->Hide();
}

// Taps during a closed gate and requests for the current view are dropped. The gate is closed
// before the old view goes; ShowTop, ShowStageSelect, ShowRanking and LeaveFor each open it when
// they are through.
void StruckoutTopManager::ChangeState(StruckoutTopState newState) {
    if (!IsOnTouchEnable() || newState == m_State) return;
    m_IsOnTouchEnable = false;
    HideView();
    switch (newState) {
        case StruckoutTopState::None:
            return;
        case StruckoutTopState::Top:
            return ShowTop();
        case StruckoutTopState::SelectStage:
            return ShowStageSelect();
        case StruckoutTopState::Ranking:
            return void(StartRoutine(ShowRanking()));
        case StruckoutTopState::Help:
            return LeaveFor("/eventstruckout/help");
        case StruckoutTopState::Board:
            return LeaveFor(fmt::format("/community/board?boardId=36&from=eventstruckout&t={}&v={}",
                                        Date::Now(), m_TopData.ver));
        case StruckoutTopState::SOCDugout:
            Dugout::DugoutData::bForceBullpen = true;
            OpenScene(SceneType::DUGOUT_SOC_2016);
            return OpenGate();
    }
}

void StruckoutTopManager::LeaveFor(const std::string& page) {
    OpenPage(page);
    OpenGate();
}

// Notices and questions

void StruckoutTopManager::Notify(const std::string& title, const std::string& text) {
    Dialog<InfomationDialog>()->Show(title, text, Bind(this, [this](int) { OpenGate(); }), true);
}

void StruckoutTopManager::ShowOpinionDialog() {
    if (!IsOnTouchEnable()) return;
    const auto onAnswer = [this](int answer) {
        if (answer == UtilUIDialogBase::YES) {
            LeaveFor(fmt::format("/help/opinionbox?et={}", m_TopData.et));
        }
    };
    Dialog<OpinionBoxConfirmDialog>()->Show(Bind(this, onAnswer));
}

void StruckoutTopManager::PlayTutorial(TutorialIds id, std::function<void()> callback) {
    if (!UtilTutorial::HaveData(id)) return;
    m_IsOnTouchEnable = false;
    const auto onEnd = [this, callback = std::move(callback)] {
        // Opened before the callback, so that the callback may use methods that refuse to work
        // behind a closed gate.
        OpenGate();
        if (callback) callback();
    };
    UtilTutorial::ShowTutorial(id, Bind(this, onEnd));
}

// A game

void StruckoutTopManager::SelectStage(StageRank stageRank, int stageId) {
    if (!IsOnTouchEnable()) return;
    if (!m_TopData.PitchingEnable()) {
        return Notify(EventTitle, "挑戦可能な時間を過ぎています。");
    }
    if (TryToResume()) return void(StartRoutine(ResumeGame()));  // another would take its place
    // Closed before either dialog appears, so a second tap can't start another question. Both
    // routines open it at their end.
    m_IsOnTouchEnable = false;
    StartRoutine(m_TopData.EnergyCount() == 0 ? NotifyLackOfEnergy()
                                              : AskForStage(stageRank, stageId));
}

Routine StruckoutTopManager::NotifyLackOfEnergy() {
    const bool hasCans = m_TopData.items.potionCount > 0 || m_TopData.items.potionAceCount > 0;
    std::string text = "エナジーが不足しています。";
    if (hasCans) text += "\n回復缶を使ってエナジーを回復しましょう。";
    co_await Tell(EventTitle, text);
    // Must come before ShowAddEnergyDialog, which returns at once while the gate is closed.
    OpenGate();
    if (hasCans) ShowAddEnergyDialog();
}

Routine StruckoutTopManager::AskForStage(StageRank stageRank, int stageId) {
    const std::string question =
        fmt::format("難易度 [ff9900]{} [-]に挑戦しますか？", ToUpper(ToText(stageRank)));
    // After a yes the gate opens as well; during the change of scene IsOnTouchEnable still refuses
    // taps through IsSceneChanging.
    if (co_await AskYesNo(EventTitle, question)) PlayGame(stageId);
    OpenGate();
}

void StruckoutTopManager::PlayGame(int stageId) {
    // Set before the scene opens, as the static field outlives this manager and carries the choice
    // over.
    StruckoutTopData::StageId = stageId;
    OpenScene(m_TopData.isBurst() ? SceneType::STRUCK_OUT_BURST : SceneType::STRUCK_OUT);
}

// Energy

void StruckoutTopManager::ShowAddEnergyDialog() {
    constexpr const char* title = "エナジー回復";
    if (!IsOnTouchEnable()) return;
    const StruckoutItems& items = m_TopData.items;
    if (m_TopData.MissingEnergy() <= 0) {
        Notify(title, "エナジーは最大です。\nイベントに挑戦しましょう！");
    } else if (items.potionCount == 0 && items.potionAceCount == 0) {
        Notify(title, "回復缶が足りないためエナジーを回復できません");
    } else {
        StartRoutine(EnagyRecovery());
    }
}

Routine StruckoutTopManager::EnagyRecovery() {
    const StruckoutItems& items = m_TopData.items;
    // Remembers the gap the player sees in the dialog, to compare it with the gap at the time of
    // the answer.
    const int missing = m_TopData.MissingEnergy();
    const Answer<int> choice;
    Dialog<Struckout_EnergyRecoverDialog>()->Show(items.potionCount, items.potionAceCount, missing,
                                                  choice);
    const int select = co_await choice;
    if (select == Struckout_EnergyRecoverDialog::SELECT_CLOSE) co_return;
    // Points may have come back meanwhile: a can would be spent on the rest.
    const bool isLess = m_TopData.MissingEnergy() < missing;
    // With 5 points missing at first and 3 after the choice, SELECT_Potion no longer fits and the
    // dialog is offered anew with 3. Other choices go on with the current gap. If nothing is
    // missing any more, ShowAddEnergyDialog says that energy is full.
    if (m_TopData.MissingEnergy() <= 0 ||
        (isLess && select == Struckout_EnergyRecoverDialog::SELECT_Potion))
        co_return ShowAddEnergyDialog();
    const auto use = Struckout_EnergyRecoverDialog::UseOf(select, items.potionAceCount,
                                                          m_TopData.MissingEnergy());
    m_IsOnTouchEnable = false;
    const auto leave = [this] {
        OpenGate();
        LeaveForNewsPage();
    };
    const JSONElement reply =
        co_await Ask<DBRequestStruckoutRecover>(use.cost, use.itemId, use.count).OrElse(leave);
    // Changes m_TopData in place; the overview redraws energy from it every frame and needs no
    // further call.
    m_TopData.RecoveryEnergy(reply);
    // Closing this notice opens the gate that was closed for the request.
    Notify("エナジー回復", "エナジーを回復しました。");
}

}  // namespace game::Struckout
