#pragma once

#include <algorithm>

#include "engine/motion/Tween.h"

namespace game {

/// The rows of the title screens come in from the right, one after another.
inline void SlideRowIn(Node& row, size_t place) {
    constexpr float Outside = 800;
    constexpr size_t MostRows = 12;  // more don't fit on the screen
    Tween::Stop(row);
    row.SetLocalPosition({0, row.LocalPosition().y, 0});
    Tween::MoveFrom(row, {.x = Outside},
                    {.seconds = 0.3f,
                     .delay = 0.05f * static_cast<float>(std::min(place, MostRows) + 1),
                     .easing = Easing::CubicOut,
                     .local = true});
}

}  // namespace game
