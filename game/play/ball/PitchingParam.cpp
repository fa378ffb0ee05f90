/*
 * Derives the level and speed of a pitch from a pitcher's rating for its type. SetLevel finds the
 * level and leaves the speed to ReviseLevel with a change of 0.
 */
#include "game/play/ball/PitchingParam.h"

#include "game/play/ball/PitchingUtil.h"
#include "game/play/players/PitcherParam.h"

namespace game {

int PitchingParam::RatingOf(const PitcherParam& pitcher, PitchType type) {
    using enum PitchType;
    switch (type) {
        case STRAIGHT:
        case SHOOT:
        case CUTBALL:
            return pitcher.Fast();
        case CHANGEUP:
        case SLIDER:
        case PALMBALL:
            return pitcher.Control();
        case CURVE:
        case FORK:
        case SINKER:
            return pitcher.Breaking();
        // A rating of 0 leads to level 1.
        default:
            return 0;
    }
}

void PitchingParam::SetLevel(const PitcherParam& pitcher, const std::vector<float>& randomSpeed) {
    level = PitchingUtil::GetPitchingDataLevel(static_cast<float>(RatingOf(pitcher, ballType)));
    ReviseLevel(0, randomSpeed);
}

void PitchingParam::ReviseLevel(int revise, const std::vector<float>& randomSpeed) {
    // Changes add up over repeated calls until SetLevel starts afresh.
    level += revise;
    // Levels count from 1, the list from 0. Entry limits the index, so level 4 with three speeds
    // takes the third.
    speed = PitchingUtil::Entry(speedRate, level - 1) +
            PitchingUtil::Entry(randomSpeed, static_cast<int>(ballType));
}

}  // namespace game
