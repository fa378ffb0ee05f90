/*
 * Links drag directions and pitch types through one table for each hand, whose index is the
 * sector. The rest is index arithmetic modulo Count, with opposite types four places apart.
 */
#include "game/pitching/duel/PitchDirections.h"

#include <algorithm>
#include <cmath>

namespace game {

const PitchDirections::Types& PitchDirections::Of(PitcherParam::PitcherType hand) {
    using enum PitchType;
    static constexpr Types right{SHOOT, CHANGEUP, STRAIGHT, CUTBALL, SLIDER, CURVE, FORK, SINKER};
    // Entry i is entry (4 - i) modulo 8 of the right hand; change both together.
    static constexpr Types left{SLIDER, CUTBALL, STRAIGHT, CHANGEUP, SHOOT, SINKER, FORK, CURVE};
    return hand == PitcherParam::PitcherType::RIGHT_HAND ? right : left;
}

int PitchDirections::Sector(float degrees) {
    // The half sector added centres each direction: -90 gives -2, which the next line turns into
    // 6.
    const int sector = static_cast<int>(std::floor((degrees + 22.5f) / 45));
    return (sector % Count + Count) % Count;
}

PitchType PitchDirections::Opposite(PitchType type, PitcherParam::PitcherType hand) {
    const Types& types = Of(hand);
    const auto found = std::ranges::find(types, type);
    if (found == types.end()) return PitchType::NUM;
    return types[static_cast<size_t>(found - types.begin() + Count / 2) % Count];
}

bool PitchDirections::TakesBack(int sector, PitchType chosen, PitcherParam::PitcherType hand) {
    const Types& types = Of(hand);
    for (int beside = -1; beside <= 1; ++beside) {
        const int other = (sector + Count / 2 + beside) % Count;
        if (types[static_cast<size_t>(other)] == chosen) return true;
    }
    return false;
}

}  // namespace game
