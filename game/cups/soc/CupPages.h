#pragma once

#include <cmath>

#include "engine/input/Gestures.h"

namespace game {

/// What the cup's views do alike.
struct CupPages {
    static constexpr float SwipeLength = 150;  // pixels

    static bool IsPaging(const Swipe& swipe) { return std::abs(swipe.Direction().x) > SwipeLength; }
};

}  // namespace game
