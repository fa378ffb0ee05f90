/*
 * Runs what follows when the piece stops: PanelAction picks one routine by the event's category,
 * and that routine shows its dialogs one after another. Rewards are counted in the main UI once
 * their dialogs are through. Requests to the server run as routines of the board's GameManager and
 * leave their results in the shared records, which are read after the request. Branches that open
 * another scene or page end in a wait without end, so the caller never takes the turn further.
 */
#include "game/events/boardgame/board/PanelActions.h"

#include <algorithm>

#include "game/app/SceneType.h"
#include "game/events/boardgame/MainScene.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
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
    // The condition is never met, so whoever awaits this doesn't resume and nothing behind it
    // runs.
    return Until([] { return false; });
}

}  // namespace

// The event is held by reference across all the dialogs, so the records it belongs to have to
// outlive the routine. NONE ends at once and the turn goes on.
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
    co_await Dialog<StadiumDialog>()->Show(event.addPoint, event.stadium);
    // Comes after the dialog, so the counter doesn't move before the player has seen the reward.
    Scene().MainUI()->CountUp(event.addPoint);
}

Routine PanelActions::StopPresentPanelAction(RoulettePanelEvent& event) {
    const auto dialog = Dialog<SelectPresentDialog>();
    const int box = co_await dialog->Show(event.panelId);
    // Started on the board and not awaited: the loop below waits only for the selection dialog to
    // close, whether or not the present has been opened by then.
    Scene().GameManager()->StartRoutine(OpenPresent(event.panelId, box));
    while (dialog->bAcicve()) co_await NextFrame();
    Scene().MainUI()->CountUp(event.addPoint);
}

/// The turn goes on meanwhile.
Routine PanelActions::OpenPresent(int id, int box) {
    co_await SugorokuGameUtil::DBRequsetSelectItem(box);
    TopData& top = SugorokuGameData::Top();
    // A copy, as the bonus is taken out and the list may be filled up below; the records keep
    // theirs.
    std::vector<SelectItem> items = top.presentItem.items;
    const auto found = std::ranges::find_if(items, &SelectItem::isBonus);
    // Copied before the erase, which makes the iterator invalid. Without a bonus in the list a
    // default item stands in, and its isBonus decides what follows.
    const SelectItem bonus = found == items.end() ? SelectItem() : *found;
    if (bonus.isBonus) items.erase(found);
    // Boxes count from 1, so a smaller number or an empty list leaves nothing to show.
    if (box < 1 || items.empty()) co_return;
    const SelectItem last = items.back();  // some lists have only what he won
    // Filled up so that the chosen box has an entry: box 3 with one item gives three equal ones,
    // and items[2] exists.
    if (items.size() < static_cast<size_t>(box)) items.resize(box, last);
    // The bonus has its own dialog only off the normal map. On it a bonus has already been erased
    // from the list and isn't shown or counted here.
    if (!bonus.isBonus || SugorokuGameUtil::IsNormalMap(top.stage.stageId)) {
        Dialog<GetPresentDialog>()->Show(id, box, items);
        co_return;
    }
    co_await Dialog<GetBonusPresentDialog>()->Show(id, items[box - 1], bonus);
    // A negative count adds nothing, so a bonus can't lower the number of tickets.
    top.userData.ticketCount += std::max(bonus.addCount, 0);
    Scene().MainUI()->QuickUpdateTiketCount();
}

Routine PanelActions::StopExperiencePanelAction(RoulettePanelEvent& event) {
    co_await Dialog<GetExperienceDialog>()->Show(event);
    Scene().MainUI()->CountUp(event.addPoint);
}

Routine PanelActions::StopExpOrItemPanelAction(RoulettePanelEvent& event) {
    // Awaited through the board, so the rewards below are read only once the choice and its
    // request are over.
    co_await Scene().GameManager()->StartRoutine(TakeExpOrItem(event.panelId));
    co_await OnCloseExpOrItemDialog();
}

Routine PanelActions::TakeExpOrItem(int id) {
    const int number = co_await Dialog<ChooseExpOrItemDialog>()->Show(id);
    co_await SugorokuGameUtil::DBRequsetChooseItem(number);
    // The records are read after the request was awaited, so the dialog gets the result as it is
    // then.
    co_await Dialog<GetExpOrItemDialog>()->Show(id, SugorokuGameData::Top().expOrItem);
}

Routine PanelActions::OnCloseExpOrItemDialog() {
    TopData& top = SugorokuGameData::Top();
    Scene().MainUI()->CountUp(top.expOrItem.addPoint);
    // The tickets are taken out of the record as they are counted, so a second pass finds 0. With
    // 5 held and 2 won, the record holds 7 and the display is given 5 and 7.
    if (const int tickets = std::exchange(top.expOrItem.addTicket, 0); tickets > 0) {
        const int before = top.userData.ticketCount;
        top.userData.ticketCount += tickets;
        Scene().MainUI()->UpdateTicketCount(before, before + tickets);
    }
    co_await GetRewardDialog::ShowInTurn(top.expOrItem.pointIncentives,
                                         top.expOrItem.nextIncentive);
}

Routine PanelActions::StopQuizPanelAction(RoulettePanelEvent& event) {
    co_await Dialog<QuizStartDialog>()->Show(SquareId());
    // The quiz is passed by value, so the routine on the board has its own copy while the dialogs
    // are open.
    co_await Scene().GameManager()->StartRoutine(AnswerQuiz(event.quiz));
    Scene().MainUI()->QuickUpdateTiketCount();
    // Not awaited: the square's action ends here, while the rewards for the answer are still being
    // shown.
    StartRoutine(CountAnswer());
}

Routine PanelActions::AnswerQuiz(RoulettePanelQuiz quiz) {
    const int answer = co_await Dialog<QuizAnswerDialog>()->Show(SquareId(), quiz);
    co_await SugorokuGameUtil::DBRequsetAnswer(answer);
    co_await Dialog<QuizResultDialog>()->Show(SugorokuGameData::Top().answerData);
}

/// The turn goes on meanwhile.
Routine PanelActions::CountAnswer() {
    TopData::Answer& answer = SugorokuGameData::Top().answerData;
    // The points are counted after the last of these dialogs, not between them.
    co_await GetRewardDialog::ShowInTurn(answer.pointIncentives, answer.nextIncentive);
    Scene().MainUI()->CountUp(answer.addPoint);
}

// Matches, on pages of the application

Routine PanelActions::StopBossPanelAction() {
    co_await Dialog<BossAppearDialog>()->Show();
    co_await Dialog<BossStartDialog>()->Show();
    OpenPage("/eventsugoroku/battleboss");
    // Keeps PanelAction from returning, or the board would go on with the turn while the page
    // opens.
    co_await ForEver();
}

Routine PanelActions::StopVersusPanelAction(RoulettePanelEvent& event) {
    co_await Dialog<VersusStartDialog>()->Show(event.panelId);
    // The list can't be closed.
    if (event.targetList.empty()) co_return;
    // Not awaited, as no choice comes back here: from this point the routine only waits, and the
    // way on lies with the dialog.
    Dialog<VersusSelectTargetDialog>()->Show(event.targetList);
    co_await ForEver();
}

// Mini-games

Routine PanelActions::StopBattingPanelAction(RoulettePanelEvent& event) {
    co_await Dialog<BattingStartDialog>()->Show(event.panelImageId, event.ingameData);
    // Both ends belong to the range, and it rests on the order of PanelId: an enumerator with a
    // value between the two also leads to the breakable scene.
    const bool isBreakable = event.panelId >= static_cast<int>(PanelId::BATTING_BONNO) &&
                             event.panelId <= static_cast<int>(PanelId::BATTING_GOLDEN_WEEK);
    OpenScene(isBreakable ? SceneType::SUGOROKU_BONNO_BATTING : SceneType::SugorokuBatting);
    co_await ForEver();
}

Routine PanelActions::StopPitchingPanelAction(RoulettePanelEvent& event) {
    co_await Dialog<PitchingStartDialog>()->Show(event.panelImageId, event.ingameData);
    OpenScene(SceneType::SUGOROKU_PITCHING);
    co_await ForEver();
}

Routine PanelActions::StopFortunePanelAction(RoulettePanelEvent& event) {
    // The texture and both explanations come before the choice of difficulty, and are passed over
    // when HaveData is false.
    if (UtilTutorial::HaveData(TutorialIds::SUGOROKU_FORTUNE_TICKET)) {
        Scene().LoadTextureSugorokuBatting();
        co_await Explain(TutorialIds::SUGOROKU_FORTUNE_TICKET);
        co_await Dialog<Sugoroku_BattingPressureFortuneTicketHowToPlayDialog>()->Show(
            "img/item/125.jpg");
    }
    const int chosen =
        co_await Dialog<PressureFortuneTicketDialog>()->Show(event.panelImageId, event.ingameData);
    // Has to be stored before the scene opens, as the wait below lets nothing more run here.
    SettingFortuneData(chosen == PressureFortuneTicketDialog::HARD);
    OpenScene(SceneType::SugorokuBatting);
    co_await ForEver();
}

/// A choice that the batting hasn't taken yet stays.
void PanelActions::SettingFortuneData(bool isHard) {
    auto& fortune = SugorokuGameData::fortuneData;
    if (fortune) return;
    // The season is taken from the records at the moment of the choice and kept together with it.
    fortune = FotruneDifficultData{isHard, SugorokuGameData::Top().seasonType};
}

// The way back

Routine PanelActions::StopBackToJapanPanelAction(RoulettePanelEvent& event, VehicleId vehicle) {
    co_await Dialog<BonusAreaTraverseDialog>()->Show(event.addPoint);
    // The points are set to 0 in the event before the flight gets them: 300 are handed over once,
    // and another run would pass 0. The flight isn't awaited, so the square's action ends here.
    Scene().GameManager()->BackToJapan(std::exchange(event.addPoint, 0), vehicle);
}

}  // namespace game::SugorokuGame
