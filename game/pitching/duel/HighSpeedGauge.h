#pragma once

#include <algorithm>

#include "game/play/ball/PitchType.h"

namespace game {

/// Points for a high-speed ball. The same type again and again brings more.
struct HighSpeedGauge {
    static constexpr float Full = 100;

    bool IsFull() const { return points >= Full; }
    /// True when this pitch has filled it.
    bool Add(PitchType type) {
        const bool was = IsFull();
        row = type == last ? row + 1 : 0;
        last = type;
        points += 10 * static_cast<float>(std::min(row + 1, 3));
        return !was && IsFull();
    }

    float points = 0;
    int row = 0;
    PitchType last = PitchType::NUM;
};

}  // namespace game
