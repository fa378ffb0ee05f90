// What the board tells when the player comes back to it, and how the piece moves on after a boss.

#include <algorithm>

#include "game/app/BrokenOffPlays.h"
#include "game/app/SceneType.h"
#include "game/events/boardgame/MainScene.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/events/boardgame/board/GameManager.h"
#include "game/events/boardgame/dialogs/BossDialogs.h"
#include "game/events/boardgame/dialogs/ClearBonusDialogs.h"
#include "game/events/boardgame/dialogs/GetRewardDialog.h"
#include "game/events/boardgame/dialogs/IngameDialogs.h"
#include "game/events/boardgame/dialogs/MomentDialogs.h"
#include "game/events/boardgame/dialogs/SosDialogs.h"
#include "game/events/boardgame/dialogs/VersusDialogs.h"
#include "game/ui/Screens.h"

namespace game::SugorokuGame {

namespace {

bool IsVersus(int panelId) {
    // Both ends are left out: 70001 to 79999.
    return panelId > 70000 && panelId < 80000;
}

bool IsMiniGame(int panelId) {
    // Takes 80001 to 99999, and two single ids that are named apart. 80000 itself belongs to
    // neither this nor IsVersus.
    return (panelId > 80000 && panelId < 100000) ||
           panelId == static_cast<int>(PanelId::BATTING_PRESSURE_FORTUNE_TICKET) ||
           panelId == static_cast<int>(PanelId::BATTING_PRESSURE_FORTUNE_TICKET_HARD);
}

VehicleId VehicleTo(int stageId) {
    return SugorokuGameUtil::IsMoonMap(stageId) ? VehicleId::SPACESHUTTLE : VehicleId::AIRPLAIN;
}

}  // namespace

bool GameManager::IsAreaChangeDue() {
    // The final ranking goes first. ShowComebackDialog keeps the same order, and the two must
    // agree, or the old stage would be shown without the journey that leads away from it.
    return SugorokuGameData::Top().result.IsAreaChange() &&
           !SugorokuGameData::Top().IsFinalRankingDue();
}

/// Only the first thing that fits, and help of others before the rest.
Routine GameManager::ShowComebackDialog() {
    const Hold dialog = KeepDialog();
    // Clears the flag however the routine ends, so a journey that is broken off can't leave the
    // board busy for good. In a full run EndAreaChange has cleared it already.
    const Hold change(Bind(this, [this] { m_IsAreaChanging = false; }));
    TopData& top = SugorokuGameData::Top();
    if (top.IsFinalRankingDue()) {
        co_await ShowFixedRankingDialog();
    } else {
        // Doesn't exclude what follows: after the help, one of the three branches below still
        // runs.
        if (top.userData.sosResolve.resolveCount > 0) co_await ShowSosResolve();
        const Ref<Panel> here = m_PanelManager->GetNowPanel();
        // The final ranking is ruled out above, so this is the case for which Init called
        // AreaChangeInit, and the old stage is on view.
        if (top.result.IsAreaChange()) {
            // Lasts to the end of this branch, so the player can't touch anything from the boss's
            // result until the piece has landed.
            const Hold touches = GUIOverlayManager::I()->HoldTouches();
            co_await ShowBossResult();
            if (top.result.clearStageId >= 1) co_await ShowClearBonusSlotDialog();
            co_await ShowResultRewards();
            co_await AreaChangeAnimation();
        } else if (top.panelEvent.category != 0 && here) {
            co_await EndTurn();
        } else {
            World::Get<BrokenOffPlays>().Accept(SceneType::SUGOROKU);
            co_await ShowResult();
        }
    }
    if (top.FansToCount() > 0) {  // nobody did
        // Both sources of points are cleared before the screen is set up again, so that they
        // aren't counted up later.
        top.result.addPoint = top.panelEvent.addPoint = 0;
        m_MainScene->MainUI()->Setup(true);
    }
}

bool GameManager::ResumeTurn() {
    // Only EndTurn sets this, when it had to leave the square's action undone.
    if (!m_IsTurnOpen) return false;
    StartRoutine(EndTurn());
    return true;
}

/// What the piece's square still asks for.
Routine GameManager::EndTurn() {
    const Hold dialog = KeepDialog();
    TopData& top = SugorokuGameData::Top();
    // If the attempt to resume fails, the turn stays open and the square doesn't act; ResumeTurn
    // can then start this routine again.
    m_IsTurnOpen = !World::Get<BrokenOffPlays>().TryToResume(SceneType::SUGOROKU, !top.IsOpen());
    if (m_IsTurnOpen) co_return;
    co_await m_PanelManager->GetNowPanel()->PanelAction(top.panelEvent,
                                                        static_cast<VehicleId>(top.vehicleType));
}

Routine GameManager::ShowFixedRankingDialog() {
    TopData& top = SugorokuGameData::Top();
    const std::vector<Incentive>& rewards = top.rankingIncentives.incentives;
    if (rewards.empty()) {
        co_await Tell("", "次回は上位に入賞して\n豪華報酬を手に入れよう！");
    } else {
        // The tags around the rank colour it yellow.
        std::string text = fmt::format("最終ランキング[ffff00]{}[-]位\nおめでとうございます！\n",
                                       top.userData.ranking);
        for (const Incentive& reward : rewards) text += reward.name + "\n";
        text += "上記の報酬をプレゼントしました！";
        // The text names each reward, but only the first one has its picture shown.
        const std::vector pictures{rewards.front().GetThumbnailUrl()};
        co_await ShowGain("個人ランキング入賞", text, pictures);
    }
    // Cleared only once the dialog has been closed; a routine broken off before that leaves the
    // ranking due.
    top.fixedRanking = false;
}

Routine GameManager::ShowSosResolve() {
    TopSosResolve& resolve = SugorokuGameData::Top().userData.sosResolve;
    co_await Dialog<SOSResolveDialog>()->Show(resolve);
    // Set to zero after the dialog, so that the same help isn't told again on the next first show.
    resolve.resolveCount = 0;
}

Routine GameManager::ShowResult() {
    TopResult& result = SugorokuGameData::Top().result;
    if (IsVersus(result.panelId)) {
        co_await Dialog<VersusResultDialog>()->Show(result);
    } else if (IsMiniGame(result.panelId)) {
        co_await Dialog<IngameResultDialog>()->Show(result);
    } else {
        const bool isHelp = result.panelId == static_cast<int>(PanelId::SOS);
        // Not awaited: the routine returns at once, with no count-up and no rewards. Panels of no
        // known kind leave the same way, without a dialog.
        if (isHelp) Dialog<SOSResultDialog>()->Show(result);
        co_return;
    }
    m_MainScene->MainUI()->CountUp(result.addPoint);
    co_await ShowResultRewards();
}

Routine GameManager::ShowResultRewards() {
    const TopResult& result = SugorokuGameData::Top().result;
    co_await GetRewardDialog::ShowInTurn(result.pointIncentive, result.nextIncentive);
}

// After a boss

Routine GameManager::ShowBossResult() {
    const TopResult& result = SugorokuGameData::Top().result;
    co_await Dialog<BossResultDialog>()->Show(result);
    if (!result.isAllClear) co_return;
    co_await Dialog<GoalDialog>()->Show();
}

Routine GameManager::ShowClearBonusSlotDialog() {
    const TopResult& result = SugorokuGameData::Top().result;
    const int reelId = result.slotIncentive.reelId;
    // The slot is shown even with a reel id of 0; only the dialog with the prize is left out then.
    co_await Dialog<ClearBonusSlotDialog>()->Show(reelId);
    if (reelId != 0) {
        co_await Dialog<ClearBonusSlotResultDialog>()->Show(result.slotIncentive.incentive);
    }
}

/// Shows the stage that was left, as it was then.
void GameManager::AreaChangeInit() {
    const TopResult& result = SugorokuGameData::Top().result;
    const TopStage& stage = result.prevStage;
    m_MainScene->MainUI()->UpdateAreaCount(stage.stageId, stage.loopCount);
    m_MainScene->StageChangeUI()->Show(stage, result.GetPrevNowStage());
    ShowSpecialAreaIcon(stage.stageId);
    PlayBGM();
    m_MapManager->Show(stage.stageId);
    m_PanelManager->ShowPrev();
    m_GotochiManager->ShowPrev();
    const auto& squares = m_PanelManager->GetPrevPanels();
    const auto here = std::ranges::find_if(squares, [](const auto& it) { return it->IsHere(); });
    // If no square of the old stage has the piece, it isn't placed, and the rest of the stage is
    // shown without it.
    if (here != squares.end()) m_Piece->ShowPrev(**here);
    m_Camera->PrevInit(*this);
}

Routine GameManager::AreaChangeAnimation() {
    const TopStage& stage = SugorokuGameData::Top().stage;
    const VehicleId vehicle = VehicleTo(stage.stageId);
    // Only a journey to a special map goes through the flight view. Towards a normal map the piece
    // takes off and lands with no flight or curtain between.
    const bool isFlight = !SugorokuGameUtil::IsNormalMap(stage.stageId);
    const auto& screen = m_MainScene->MainUI();
    screen->CountUp(SugorokuGameData::Top().result.addPoint);
    co_await Seconds(2);
    TakeOff(vehicle);
    co_await Seconds(3.5f);
    // Hides the parts that AreaChangeInit put up, which are kept apart from those of the current
    // stage; hence HidePrev and not Hide.
    m_PanelManager->HidePrev();
    m_GotochiManager->HidePrev();
    co_await Seconds(1.5f);

    if (isFlight) {
        m_MainScene->StageChangeUI()->Hide();
        co_await Fly(vehicle);
    }
    ShowSpecialAreaIcon(stage.stageId);
    m_MainScene->UpdateHeaderSprite();
    PlayBGM();
    // Until now the camera was set for the old stage by PrevInit; from here it follows the page
    // the piece is on now.
    m_Camera->init(*this, m_NowStage, false);
    if (isFlight) {
        m_MapManager->Show(stage.stageId);
        co_await Seconds(0.5f);
        // Opens the curtain that Fly closed, so it belongs to the flight alone. The map is changed
        // before it, out of sight.
        m_Camera->FadeIn(SugorokuGame::SugorokuCamera::FadeSeconds, nullptr);
        co_await Seconds(SugorokuGame::SugorokuCamera::FadeSeconds);
    } else {
        m_MainScene->StageChangeUI()->Show(stage, m_NowStage);
    }

    screen->UpdateAreaCount(stage.stageId, stage.loopCount);
    ShowParts();
    co_await Seconds(1.5f);
    // Comes after ShowParts and a pause, so that the square to land on is already on view.
    Land(vehicle);
    co_await Seconds(2.5f);
    co_await EndAreaChange();
}

Routine GameManager::EndAreaChange() {
    // Cleared before the dialogs, as the journey itself is over. The hold of ShowComebackDialog
    // still keeps IsShowDialog true until they close.
    m_IsAreaChanging = false;
    if (SugorokuGameData::Top().result.isNewStage) {
        co_await ShowAreaStartDialog();
    } else if (SugorokuGameUtil::IsMoonMap(SugorokuGameData::Top().stage.stageId)) {
        co_await Explain(TutorialIds::SUGOROKU_MOON_FIRST_ARRIVAL);
    }
}

}  // namespace game::SugorokuGame
