#pragma once

#include "game/pitching/duel/PitchingCalculator.h"

namespace game {

/// Where a pitch ends: in the heart of the strike zone, around it, on its edge, or outside.
class StrikeZone {
public:
    using Area = PitchingCalculator::ResultArea;

    /// By its place alone. The middle of the zone is 0.8 m high.
    static Area AreaOf(Vec3 point);
    /// By the rules of the stage: where balls aren't counted, a third one in a row can't be far
    /// outside. Call it once for each pitch that is thrown.
    Area Throw(Vec3 point, MatchupData::PLAYTYPE stage);
    /// The same while he still aims.
    static Area Preview(Vec3 point, MatchupData::PLAYTYPE stage);

    void Forget() { m_ComboBallCount = 0; }  // after a hit

private:
    int m_ComboBallCount = 0;  // pitches far outside in a row
};

}  // namespace game
