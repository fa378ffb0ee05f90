#pragma once

#include "game/app/Hold.h"
#include "game/events/boardgame/board/GotochiManager.h"
#include "game/events/boardgame/board/MapManager.h"
#include "game/events/boardgame/board/PanelManager.h"
#include "game/events/boardgame/board/Piece.h"
#include "game/events/boardgame/board/SugorokuCamera.h"

namespace game::SugorokuGame {

class MainScene;

/// Plays the board: shows it, tells what has happened meanwhile, moves the piece, changes views and
/// stages. Each of these is a routine that keeps the board busy until it ends, however it ends.
class GameManager : public Component {
public:
    static constexpr float SKIP_SPEED_RATE = 0.66f;

    /// Of the vehicles and the roulette.
    static float GetAnimationTime(float baseTime) { return baseTime * SKIP_SPEED_RATE; }
    static float SpeedRate() { return SKIP_SPEED_RATE; }
    /// A boss was beaten, and the player hasn't seen yet how the piece moves on.
    static bool IsAreaChangeDue();

    /// Shows the board. `isFirstShow`: what happened since the last visit is told, too.
    void Init(SugorokuGame::MainScene& mainScene, bool isFirstShow);
    /// A turn: so many squares, and what the last one does.
    void Move(int count) { StartRoutine(MovePiece(count)); }
    /// The last one, if its square still asks for something; else false.
    bool ResumeTurn();
    /// From a bonus stage to the stage that the records hold already.
    void BackToJapan(int addPoint, VehicleId vehicle);

    // For who looks at other views

    Routine HideStage(int stageNum);
    Routine ShowStage(int stageNum);

    // Nothing may begin on the board while either is true.

    bool IsMoving() const { return m_Moves > 0 || m_IsAreaChanging; }
    bool IsShowDialog() const { return m_Dialogs > 0; }

    int NowStage() const { return m_NowStage; }  // the view that the piece is in
    SugorokuGame::MainScene& MainScene() const { return *m_MainScene; }
    const Need<SugorokuGame::PanelManager>& PanelManager() const { return m_PanelManager; }
    const Need<SugorokuGame::SugorokuCamera>& SugorokuCamera() const { return m_Camera; }
    const Need<SugorokuGame::Piece>& Piece() const { return m_Piece; }

    FIELDS(m_Camera, m_Piece, m_PanelManager, m_GotochiManager, m_MapManager)

private:
    using View = SugorokuGame::SugorokuCamera::State;

    Hold KeepMoving();
    Hold KeepDialog();
    static void PlayBGM();
    void InitParts();
    void ShowSpecialAreaIcon(int stageId);
    void ShowParts();
    Routine ShowBoard();
    Answer<int> ShowAreaStartDialog();

    // A turn

    Routine MovePiece(int count);
    Routine ChangeStage(int remainingCount);
    Routine StopOn(Ref<Panel> square);
    Routine ShowRewards();

    // Between stages

    void TakeOff(VehicleId vehicle);
    void Land(VehicleId vehicle);
    Routine Fly(VehicleId vehicle);
    Routine TravelToJapan(int addPoint, VehicleId vehicle);

    // What has happened since the last visit: GameManagerComeback.cpp

    Routine ShowComebackDialog();
    Routine EndTurn();
    Routine ShowFixedRankingDialog();
    Routine ShowSosResolve();
    Routine ShowResult();
    Routine ShowResultRewards();
    Routine ShowBossResult();
    Routine ShowClearBonusSlotDialog();
    void AreaChangeInit();
    Routine AreaChangeAnimation();
    Routine EndAreaChange();

    Need<SugorokuGame::SugorokuCamera> m_Camera;
    Need<SugorokuGame::Piece> m_Piece;
    Need<SugorokuGame::PanelManager> m_PanelManager;
    Need<GotochiManager> m_GotochiManager;
    Need<MapManager> m_MapManager;
    Ref<SugorokuGame::MainScene> m_MainScene;
    int m_NowStage = 0;
    int m_Moves = 0, m_Dialogs = 0;  // how many routines keep the board so
    bool m_IsAreaChanging = false;
    bool m_IsTurnOpen = false;
};

}  // namespace game::SugorokuGame
