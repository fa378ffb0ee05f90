#pragma once

#include "game/Game.h"

namespace game {

struct ScreenAnimation {
    /// How the screen is covered while one scene makes way for the next.
    INNER_ENUM(Type, INVALID = -1, NONE, BLACK_FADE, WHITE_FADE, BLACK_SHUTTER, MAX)
};

}  // namespace game
