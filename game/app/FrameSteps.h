#pragma once

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"
#include "game/app/ApplicationManager.h"

namespace game {

/// How many thirtieths of a second end in this frame: 1 at 30 frames a second, 2 or 3 at 12. What
/// goes on by a step each thirtieth makes so many, and takes as long on every phone. After a stop
/// it doesn't leap.
inline int FrameSteps() {
    constexpr int Most = 3;
    const auto ended = [](double seconds) {
        return std::floor(seconds * ApplicationManager::FrameRate + 0.5);
    };
    const double now = engine::Time::RealNow();
    return std::min(Most, static_cast<int>(ended(now) - ended(now - engine::Time::RealDelta())));
}

}  // namespace game
