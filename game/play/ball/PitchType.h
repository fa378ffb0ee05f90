#pragma once

#include "game/Game.h"

namespace game {

/// What the computer pitcher throws.
ENUM(PitchType, STRAIGHT = 0, CHANGEUP, SLIDER, CURVE, FORK, SINKER, SHOOT, CUTBALL, PALMBALL, NUM)

/// The same as the batting modes list them.
ENUM(EPITCHTYPE, NONE = -1, STRAIGHT, CHANGEUP, SLIDER, CURVE, FORK, SINKER, SHOOT, CUTBALL,
     PALMBALL)

}  // namespace game
