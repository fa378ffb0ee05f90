#pragma once

#include "game/Game.h"

namespace game {

/// The steps of an at-bat.
ENUM(BattingState, Loading = 0, Ready, Playing, StepIn, Swing, Idle, PitchingAndSwing,
     Batter_FollowThrough, Pause, Flying, SkipFlying, Finish, SelectCourseAndBall, Num)

}  // namespace game
