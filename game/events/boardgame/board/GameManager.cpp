/*
 * Drives the board as a set of timed routines: showing it, moving the piece, changing pages and
 * flying back from a bonus stage. A turn runs from MovePiece, through ChangeStage if the page
 * ends, to StopOn, which lets the square act and then starts the rewards. The routines share
 * m_NowStage, the page the piece is on, and two counters of holds that tell other code whether the
 * board is busy. InitParts has to run before anything is shown, since it works out that page.
 */
#include "game/events/boardgame/board/GameManager.h"

#include <algorithm>

#include "game/app/SoundCalls.h"
#include "game/events/boardgame/MainScene.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/events/boardgame/dialogs/GetRewardDialog.h"
#include "game/events/boardgame/dialogs/MomentDialogs.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(SugorokuGame::GameManager)

}  // namespace game

namespace game::SugorokuGame {

// Busy or not

Hold GameManager::KeepMoving() {
    // A count rather than a flag, because routines overlap: MovePiece, ChangeStage and a nested
    // MovePiece make it 2, and the board is free only when the last hold is gone.
    ++m_Moves;
    return Hold(Bind(this, [this] { --m_Moves; }));
}

Hold GameManager::KeepDialog() {
    ++m_Dialogs;
    return Hold(Bind(this, [this] { --m_Dialogs; }));
}

// Showing the board

void GameManager::PlayBGM() {
    const bool isSummer =
        SugorokuGameData::Top().seasonType == static_cast<int>(SeasonType::SUMMER);
    const bool isHawaii = SugorokuGameUtil::IsHawaiiMap(SugorokuGameData::Top().stage.stageId);
    // Hawaii goes before the season, so its music plays there in summer, too.
    SoundCalls::PlayBGMById(isHawaii ? "V707-03" : isSummer ? "401-01" : "417-05", 1);
}

void GameManager::InitParts() {
    m_PanelManager->Init(*this);
    // The page can be asked for only after the panels' Init, and the camera below needs it.
    m_NowStage = m_PanelManager->PageOfPiece();
    m_GotochiManager->Init();
    m_Piece->init(*this);
    m_Camera->init(*this, m_NowStage, false);
}

void GameManager::Init(SugorokuGame::MainScene& mainScene, bool isFirstShow) {
    m_MainScene = &mainScene;
    InitParts();
    // Set before any routine starts, so that IsMoving is true from the beginning.
    // ShowComebackDialog clears it; in this case ShowBoard isn't run, as the stage just left has
    // to be seen first.
    m_IsAreaChanging = isFirstShow && IsAreaChangeDue();
    if (m_IsAreaChanging) {
        AreaChangeInit();
    } else {
        PlayBGM();
        StartRoutine(ShowBoard());
    }
    if (isFirstShow) StartRoutine(ShowComebackDialog());
}

void GameManager::ShowSpecialAreaIcon(int stageId) {
    if (SugorokuGameUtil::IsNormalMap(stageId)) {
        m_MainScene->MainUI()->HideIcon();
    } else {
        m_MainScene->MainUI()->ShowIcon(stageId);
    }
}

void GameManager::ShowParts() {
    m_MapManager->Show(SugorokuGameData::Top().stage.stageId);
    m_PanelManager->Show(m_NowStage);
    m_GotochiManager->Show(m_NowStage);
}

Routine GameManager::ShowBoard() {
    const Hold moving = KeepMoving();
    const TopStage& stage = SugorokuGameData::Top().stage;
    ShowSpecialAreaIcon(stage.stageId);
    if (SugorokuGameUtil::IsNormalMap(stage.stageId)) {
        m_MainScene->StageChangeUI()->Show(stage, m_NowStage);
    }
    ShowParts();
    co_await Seconds(0.8f);
    const Ref<Panel> here = m_PanelManager->GetNowPanel();
    if (SugorokuGameData::Top().IsOpen() && here) m_Piece->ShowInFall(*here);
    co_await Seconds(0.5f);
    // Let go by hand, so that the board no longer counts as moving when the dialog opens.
    moving.LetGo();
    if (SugorokuGameData::Top().result.isNewStage) ShowAreaStartDialog();
}

/// Once for each stage.
Answer<int> GameManager::ShowAreaStartDialog() {
    // Cleared before the dialog opens, so that ShowBoard doesn't bring it up again on its next
    // run.
    SugorokuGameData::Top().result.isNewStage = false;
    return Dialog<AreaStartDialog>()->Show(SugorokuGameData::Top().stage.stageId);
}

// A turn

Routine GameManager::MovePiece(int count) {
    const Hold moving = KeepMoving();
    const Answer<> near;
    m_Camera->ChangeView(View::MOVEING, near);
    co_await near;

    const SugorokuGame::PanelManager::Squares squares = m_PanelManager->GetAllPanels(m_NowStage);
    const int last = static_cast<int>(squares.size()) - 1;
    int index = m_PanelManager->GetNowIndex();
    if (index < 0) co_return;
    if (m_PanelManager->IsLeavingStage()) {
        // The header counts from 1 and stops at the last square: on a page of 21, index 18 with 4
        // steps gives min(22, 20) + 1, so 21 of 21.
        m_MainScene->HeaderUI()->ShowSquare(std::min(index + count, last) + 1, last + 1);
    } else {
        m_MainScene->UpdateHeaderSprite();
    }
    // Each round leaves one square. With last at 9, index 8 and a count of 3, end is 11: the piece
    // goes to 9, then changes page with 11 - 9 - 1 = 1 step left.
    for (const int end = index + count; index < end; ++index) {
        squares[index]->LeavePieceAction();
        if (index == last) {
            // There is no page after this one, so the steps left over lapse and the piece stops on
            // the last square.
            if (m_NowStage + 1 == m_PanelManager->PageCount()) break;
            // Arriving on the next page is a step, too.
            co_await ChangeStage(end - index - 1);
            co_return;
        }
        m_Piece->Move(*squares[index + 1]);
        co_await Seconds(0.8f);
    }
    co_await StopOn(squares[index]);
}

Routine GameManager::ChangeStage(int remainingCount) {
    m_Camera->ChangeView(View::ALL_VIEW, nullptr);
    m_Piece->HideInBus();
    co_await Seconds(2);
    m_PanelManager->Hide(m_NowStage);
    co_await Seconds(0.5f);
    // The old page slides out and the number goes up in one step; all that follows means the new
    // page.
    m_GotochiManager->SlideOut(m_NowStage++);
    m_Camera->init(*this, m_NowStage, false);
    m_MainScene->StageChangeUI()->Show(SugorokuGameData::Top().stage, m_NowStage);
    m_GotochiManager->SlideIn(m_NowStage);
    co_await Seconds(0.5f);
    m_PanelManager->ShowNextStage(m_NowStage);
    co_await Seconds(0.75f);
    m_Piece->ShowInBus(*m_PanelManager->GetNowPanel());
    co_await Seconds(2);
    // Needed even with 0 steps left: MovePiece then skips its loop and stops on the square of
    // arrival.
    co_await MovePiece(remainingCount);
}

Routine GameManager::StopOn(Ref<Panel> square) {
    const Answer<> close;
    m_Camera->ChangeView(View::FORCUS, close);
    co_await close;
    const Hold dialog = KeepDialog();
    m_Piece->StopAction();
    co_await square->StopPieceAction();
    // Started before the hold below is let go, so that ShowRewards can take its own first and the
    // board doesn't look free in between. It isn't awaited, so the camera draws back meanwhile.
    StartRoutine(ShowRewards());
    dialog.LetGo();
    const Answer<> far;
    m_Camera->ChangeView(View::ALL_VIEW, far);
    co_await far;
}

/// Those of the spin.
Routine GameManager::ShowRewards() {
    const Hold dialog = KeepDialog();
    // A present that the square has brought opens first.
    co_await Until([] { return !GUIOverlayManager::I()->IsActiveBlockTouch(); });
    const RouletteData& roulette = SugorokuGameData::Top().rouletteData;
    co_await GetRewardDialog::ShowInTurn(roulette.pointIncentive, roulette.nextIncentive);
}

// Between stages

void GameManager::TakeOff(VehicleId vehicle) {
    if (vehicle == VehicleId::SPACESHUTTLE) {
        m_Piece->HideInSpaceshuttle();
    } else {
        m_Piece->HideInAirplane();
    }
}

void GameManager::Land(VehicleId vehicle) {
    const Ref<Panel> here = m_PanelManager->GetNowPanel();
    if (!here) return;
    if (vehicle == VehicleId::SPACESHUTTLE) {
        m_Piece->ShowInSpaceshuttle(*here);
    } else {
        m_Piece->ShowInAirplane(*here);
    }
}

/// High above the map; ends behind the camera's curtain.
Routine GameManager::Fly(VehicleId vehicle) {
    m_Camera->SetFlightCameraHeight(vehicle);
    m_Camera->ChangeView(View::FLIGHT, Bind(this, [this, vehicle] {
                             if (vehicle == VehicleId::SPACESHUTTLE) {
                                 m_Piece->FlightSpaceshuttleAnimation();
                             } else {
                                 m_Piece->FlightAnimation();
                             }
                         }));
    co_await Seconds(6);
    m_Camera->FadeOut(SugorokuGame::SugorokuCamera::FadeSeconds, nullptr);
    // FadeOut gets no callback, so the same length of time is waited out here; callers may change
    // the map once Fly has ended.
    co_await Seconds(SugorokuGame::SugorokuCamera::FadeSeconds);
}

void GameManager::BackToJapan(int addPoint, VehicleId vehicle) {
    StartRoutine(TravelToJapan(addPoint, vehicle));
}

Routine GameManager::TravelToJapan(int addPoint, VehicleId vehicle) {
    const Hold moving = KeepMoving();
    if (addPoint > 0) {
        m_MainScene->MainUI()->PlayFanUpAnimation(addPoint);
        co_await Seconds(2);
    }
    co_await Until([this] { return !IsShowDialog(); });  // rewards of the spin
    TakeOff(vehicle);
    co_await Seconds(3.5f);
    // m_NowStage is still the page of the bonus stage here. InitParts sets it anew further down,
    // so the old parts must be hidden before that.
    m_PanelManager->Hide(m_NowStage);
    m_GotochiManager->Hide(m_NowStage);
    co_await Seconds(1.5f);
    co_await Fly(vehicle);

    m_MainScene->MainUI()->HideIcon();
    m_MainScene->UpdateHeaderSprite();
    PlayBGM();
    m_MapManager->Show(SugorokuGameData::Top().stage.stageId);
    co_await Seconds(0.5f);
    // Runs behind the curtain and finds the piece's page on the new stage, which the lines below
    // then show.
    InitParts();
    m_MainScene->MainUI()->Setup(false);
    m_MainScene->StageChangeUI()->Show(SugorokuGameData::Top().stage, m_NowStage);
    ShowParts();
    m_Camera->FadeIn(SugorokuGame::SugorokuCamera::FadeSeconds, nullptr);
    co_await Seconds(1.5f);
    Land(vehicle);
    co_await Seconds(2.5f);
    moving.LetGo();
    ShowAreaStartDialog();
}

// Other views

Routine GameManager::HideStage(int stageNum) {
    // Takes no hold, and neither does ShowStage, so looking at other pages doesn't make the board
    // count as moving.
    m_Piece->Hide();
    m_PanelManager->Hide(stageNum);
    co_await Seconds(0.5f);
    m_GotochiManager->Hide(stageNum);
    co_await Seconds(0.5f);
}

Routine GameManager::ShowStage(int stageNum) {
    m_Piece->Hide();
    m_PanelManager->Show(stageNum);
    co_await Seconds(0.5f);
    m_GotochiManager->Show(stageNum);
    co_await Seconds(0.5f);
    // On any other page the piece stays hidden, because it doesn't stand there.
    if (stageNum == m_NowStage) m_Piece->Show();
}

}  // namespace game::SugorokuGame
