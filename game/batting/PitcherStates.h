#pragma once

#include "game/app/State.h"
#include "game/batting/PitcherController.h"

namespace game {

// The pitcher's part in the steps of an at-bat.

class Pitcher_StepIn : public State<PitcherController> {
public:
    void OnEnter() override;
};

/// Finished once he stands still and the text of a home run is gone.
class Pitcher_Idle : public State<PitcherController> {
public:
    void OnEnter() override;
    void OnExit() override;

private:
    Routine WaitForIdle();
};

class Pitcher_SelectCourseAndBall : public State<PitcherController> {
public:
    void OnEnter() override;
};

/// He throws as soon as the batter stands ready. In the pitching duel the player starts him.
class Pitcher_Pitching : public State<PitcherController> {
public:
    void OnEnter() override;
    void OnExit() override;
    void OnReleaseBall();

private:
    Routine WaitForBatter();
};

}  // namespace game
