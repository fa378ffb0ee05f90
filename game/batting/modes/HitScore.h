#pragma once

#include <map>

#include "game/data/JSONElement.h"

namespace game {

/// What the results of swings score, in stages that count points.
struct HitScore {
    /// Each table stays as it is when the server leaves it out.
    void DeserializeRatios(const JSONElement& elem);

    /// `comboCount` hits in a row raise the score; 0 leaves them out.
    int ScoreOf(int nResult, int comboCount) const;

    std::map<int, int> arrHitTimingRatio, arrComboRatio;  // percent, by result and by combo
    int baseScore = 100;
};

}  // namespace game
