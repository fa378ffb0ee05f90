#pragma once

#include "game/app/State.h"
#include "game/batting/BatterController.h"

namespace game {

// The batter's part in the steps of an at-bat.

class Batter_StepIn : public State<BatterController> {
public:
    void OnEnter() override;
};

/// Between two pitches: what waits to be shown comes first.
class Batter_Idle : public State<BatterController> {
public:
    void OnEnter() override;
};

/// The pitcher throws.
class Batter_Ready : public State<BatterController> {
public:
    void OnEnter() override;
    void OnReleaseBall();
    void OnCalledStrike();
    void OnSwing() {}
};

class Batter_Swing : public State<BatterController> {
public:
    void OnEnter() override;
    void OnExit() override;
};

class Batter_FollowThrough : public State<BatterController> {
public:
    void OnEnter() override;
};

class Batter_LookOut : public State<BatterController> {
public:
    void OnEnter() override;
};

}  // namespace game
