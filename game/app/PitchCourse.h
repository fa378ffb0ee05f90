#pragma once

#include "game/Game.h"

namespace game {

/// Where a pitch crosses the plate, as the catcher counts.
ENUM(PitchCourse, IN_HIGH = 1, HIGH, OUT_HIGH, IN_MIDDLE, MIDDLE, OUT_MIDDLE, IN_LOW, LOW, OUT_LOW,
     NUM)

}  // namespace game
