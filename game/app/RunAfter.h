#pragma once

#include <functional>

#include "game/Game.h"

namespace game {

/// Acts once after that time on the clock of the game; the next frame is the earliest.
Routine RunAfter(std::function<void()> action, float milliTime);

}  // namespace game
