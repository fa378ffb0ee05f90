#include "game/events/boardgame/board/PanelActions.h"

#include "game/app/SceneManager.h"
#include "game/events/boardgame/MainScene.h"
#include "game/events/boardgame/dialogs/BossDialogs.h"
#include "game/events/boardgame/dialogs/ExpOrItemDialogs.h"
#include "game/events/boardgame/dialogs/GetRewardDialog.h"
#include "game/events/boardgame/dialogs/IngameDialogs.h"
#include "game/events/boardgame/dialogs/MomentDialogs.h"
#include "game/events/boardgame/dialogs/PresentDialogs.h"
#include "game/events/boardgame/dialogs/QuizDialogs.h"
#include "game/events/boardgame/dialogs/SquareDialogs.h"
#include "game/events/boardgame/dialogs/VersusDialogs.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::SugorokuGame {

namespace {

/// The scene is on its way out: the board stays as it is.
Wait ForEver() {
    return Until([] { return false; });
}

}  // namespace

Routine PanelActions::PanelAction(RoulettePanelEvent& event, VehicleId vehicle) {
    switch (event.EventCategory()) {
        case EventCategory::BOSS:
            co_await StopBossPanelAction();
            break;
        case EventCategory::STADIUM:
            co_await StopStadiumPanelAction(event);
            break;
        case EventCategory::BACK_TO_JAPAN:
            co_await StopBackToJapanPanelAction(event, vehicle);
            break;
        case EventCategory::PRESENT:
            co_await StopPresentPanelAction(event);
            break;
        case EventCategory::QUIZ:
            co_await StopQuizPanelAction(event);
            break;
        case EventCategory::VERSUS:
            co_await StopVersusPanelAction(event);
            break;
        case EventCategory::BATTING:
            co_await StopBattingPanelAction(event);
            break;
        case EventCategory::PITCING:
            co_await StopPitchingPanelAction(event);
            break;
        case EventCategory::EXPERIENCE:
            co_await StopExperiencePanelAction(event);
            break;
        case EventCategory::EXP_OR_ITEM:
            co_await StopExpOrItemPanelAction(event);
            break;
        case EventCategory::FORTUNE:
            co_await StopFortunePanelAction(event);
            break;
        case EventCategory::NONE:
            break;
    }
}

// Rewards

Routine PanelActions::StopStadiumPanelAction(RoulettePanelEvent& event) {
    const Stadium& stadium = event.stadium;
    const Answer<> closed;
    Dialog<StadiumDialog>()->Show(event.addPoint, stadium.stadiumCount, stadium.maxStadiumCount,
                                  stadium.name, stadium.GetThumbnailUrl(), closed);
    co_await closed;
    Scene().MainUI()->CountUp(event.addPoint);
}

Routine PanelActions::StopPresentPanelAction(RoulettePanelEvent& event) {
    const auto addTickets = [this](int count) {
        if (count <= 0) return;
        SugorokuGameData::Top().userData.ticketCount += count;
        Scene().MainUI()->QuickUpdateTiketCount();
    };
    const Answer<> chosen;
    Dialog<SelectPresentDialog>()->Show(event.panelId, Bind(this, addTickets), chosen);
    co_await chosen;
    Scene().MainUI()->CountUp(event.addPoint);
}

Routine PanelActions::StopExperiencePanelAction(RoulettePanelEvent& event) {
    const Answer<> closed;
    Dialog<GetExperienceDialog>()->Show(event.exp, event.guildExp, event.addPoint, event.levelUp,
                                        closed);
    co_await closed;
    Scene().MainUI()->CountUp(event.addPoint);
}

Routine PanelActions::StopExpOrItemPanelAction(RoulettePanelEvent& event) {
    const Answer<> taken;
    Dialog<ChooseExpOrItemDialog>()->Show(event.panelId, taken);
    co_await taken;
    co_await OnCloseExpOrItemDialog();
}

Routine PanelActions::OnCloseExpOrItemDialog() {
    TopData& top = SugorokuGameData::Top();
    Scene().MainUI()->CountUp(top.expOrItem.addPoint);
    if (const int tickets = std::exchange(top.expOrItem.addTicket, 0); tickets > 0) {
        const int before = top.userData.ticketCount;
        top.userData.ticketCount += tickets;
        Scene().MainUI()->UpdateTicketCount(before, before + tickets);
    }
    Routine rewards =
        GetRewardDialog::ShowInTurn(top.expOrItem.pointIncentives, top.expOrItem.nextIncentive);
    co_await rewards;
}

Routine PanelActions::StopQuizPanelAction(RoulettePanelEvent& event) {
    const Answer<> started;
    Dialog<QuizStartDialog>()->Show(SquareId(), started);
    co_await started;
    const Answer<> ended;
    Dialog<QuizAnswerDialog>()->Show(SquareId(), event.quiz, ended, false);
    co_await ended;
    Scene().MainUI()->QuickUpdateTiketCount();
    StartRoutine(CountAnswer());
}

/// The turn goes on meanwhile.
Routine PanelActions::CountAnswer() {
    TopData::Answer& answer = SugorokuGameData::Top().answerData;
    Routine rewards = GetRewardDialog::ShowInTurn(answer.pointIncentives, answer.nextIncentive);
    co_await rewards;
    Scene().MainUI()->CountUp(answer.addPoint);
}

// Matches, on pages of the application

Routine PanelActions::StopBossPanelAction() {
    const Answer<> appeared;
    Dialog<BossAppearDialog>()->Show(appeared);
    co_await appeared;
    const Answer<> started;
    Dialog<BossStartDialog>()->Show(started);
    co_await started;
    SceneManager::I()->changeSceneToWeb("/eventsugoroku/battleboss", false,
                                        ScreenAnimation::Type::BLACK_FADE);
    co_await ForEver();
}

Routine PanelActions::StopVersusPanelAction(RoulettePanelEvent& event) {
    const Answer<> started;
    Dialog<VersusStartDialog>()->Show(event.panelId, started);
    co_await started;
    // The list can't be closed.
    if (event.targetList.empty()) co_return;
    Dialog<VersusSelectTargetDialog>()->Show(event.targetList, nullptr);
    co_await ForEver();
}

// Mini-games

Routine PanelActions::StopBattingPanelAction(RoulettePanelEvent& event) {
    const RouletteIngameData& game = event.ingameData;
    const Answer<> started;
    Dialog<BattingStartDialog>()->Show(event.panelImageId, game.title, game.clearPoint,
                                       game.requiredScoreText, started);
    co_await started;
    const bool isBreakable = event.panelId >= static_cast<int>(PanelId::BATTING_BONNO) &&
                             event.panelId <= static_cast<int>(PanelId::BATTING_GOLDEN_WEEK);
    OpenScene(isBreakable ? SceneType::SUGOROKU_BONNO_BATTING : SceneType::SugorokuBatting);
    co_await ForEver();
}

Routine PanelActions::StopPitchingPanelAction(RoulettePanelEvent& event) {
    const RouletteIngameData& game = event.ingameData;
    const Answer<> started;
    Dialog<PitchingStartDialog>()->Show(event.panelImageId, game.clearPoint, game.clearTicket,
                                        game.requiredScoreText, started);
    co_await started;
    OpenScene(SceneType::SUGOROKU_PITCHING);
    co_await ForEver();
}

Routine PanelActions::StopFortunePanelAction(RoulettePanelEvent& event) {
    if (UtilTutorial::HaveData(TutorialIds::SUGOROKU_FORTUNE_TICKET)) {
        Scene().LoadTextureSugorokuBatting();
        const Answer<> read;
        UtilTutorial::ShowTutorial(TutorialIds::SUGOROKU_FORTUNE_TICKET, read);
        co_await read;
        co_await ShowHowtoPressureDialog();
    }
    const RouletteIngameData& game = event.ingameData;
    const Answer<int> difficulty;
    Dialog<PressureFortuneTicketDialog>()->Show(
        event.panelImageId, game.clearPoint, game.clearPointHard, game.clearTicket,
        game.clearTicketHard, game.requiredScoreText, difficulty);
    const int chosen = co_await difficulty;
    SettingFortuneData(chosen == PressureFortuneTicketDialog::HARD);
    OpenScene(SceneType::SugorokuBatting);
    co_await ForEver();
}

Routine PanelActions::ShowHowtoPressureDialog() {
    const Answer<> read;
    Dialog<Sugoroku_BattingPressureFortuneTicketHowToPlayDialog>()->Show(read, "img/item/125.jpg");
    co_await read;
}

/// A choice that the batting hasn't taken yet stays.
void PanelActions::SettingFortuneData(bool isHard) {
    auto& fortune = SugorokuGameData::fortuneData;
    if (fortune) return;
    fortune = FotruneDifficultData{isHard, SugorokuGameData::Top().seasonType};
}

// The way back

Routine PanelActions::StopBackToJapanPanelAction(RoulettePanelEvent& event, VehicleId vehicle) {
    const Answer<> closed;
    Dialog<BonusAreaTraverseDialog>()->Show(event.addPoint, closed);
    co_await closed;
    Scene().GameManager()->BackToJapan(std::exchange(event.addPoint, 0), vehicle);
}

}  // namespace game::SugorokuGame
