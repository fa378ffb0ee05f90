#pragma once

#include "game/Game.h"

namespace game {

/// Pitching machines, in the order of the scene's list.
ENUM(EBATTINGMACHINE_TYPE, A1 = 0, A2, B1, A3, B2, C1, A4, A5, C2, DUMMY, KYUDO, MAX, NONE = -1)

}  // namespace game
