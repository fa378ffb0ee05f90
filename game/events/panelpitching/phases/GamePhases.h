#pragma once

#include "game/events/panelpitching/PhaseElement.h"
#include "game/events/panelpitching/StruckoutManager.h"
#include "game/pitching/sling/actors/SlingPitchingBallModel.h"
#include "game/pitching/sling/actors/SlingPitchingCameraCut.h"

namespace game::Struckout {

/// Base of the phases of a game.
class GamePhase : public PhaseElement {
protected:
    static StruckoutManager& Game() { return *StruckoutManager::I(); }
    static SlingPitching::SlingPitchingBallModel& Ball() {
        return *World::FindType<SlingPitching::SlingPitchingBallModel>();
    }
    void Next() { GoNextPhase(PhaseMoveKind::NEXT); }
    /// In all that tells of him.
    static void ShowCurrentPitcher();
    /// For a throw that breaks many panels: a dark stadium, in which the ball burns.
    static void SetSpecialBallMode(bool isOn);
    static bool IsSpecialBall() { return Game().Status().WillBeDestroyedPanelIndexs.size() > 3; }
};

/// The first phase. Its data is the game: "c_Data".
class SceneInitPhase : public GamePhase {
public:
    FIELDS(m_Cut, m_CutForLongScreens)

protected:
    void StartPhase(const Data& data) override;

private:
    Routine Prepare(std::shared_ptr<const StruckoutData> data);
    void ShowPitcher();
    void PlaceCamera();

    Need<SlingPitchingCameraCut> m_Cut, m_CutForLongScreens;
};

/// The panels come, and the first pitcher.
class PanelInitPhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;

private:
    Routine Play();
};

/// A pause. What hangs below its node shows meanwhile.
class PlayBallPhase : public WaitPhase {
public:
    PlayBallPhase() { m_Sec = 1.5f; }
};

/// Runs its children, a turn, until the game is over.
class GameMainLoopPhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;
};

/// The board and the stack show.
class PrepareInputPhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;
};

/// Runs its children, course and control, until the player has decided both.
class InputDecidePhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;
};

class ShowResultPhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;
};

}  // namespace game::Struckout
