#pragma once

#include <array>

#include "game/play/players/PitcherParam.h"

namespace game {

/// Where the player drags for which type of pitch: eight directions, counter-clockwise from the
/// right of the screen. Those of left-handed pitchers are mirrored.
class PitchDirections {
public:
    static constexpr int Count = 8;
    using Types = std::array<PitchType, Count>;

    static const Types& Of(PitcherParam::PitcherType hand);
    /// Of an angle in degrees, -180 to 180.
    static int Sector(float degrees);
    /// The one on the other side; NUM for a type without a direction.
    static PitchType Opposite(PitchType type, PitcherParam::PitcherType hand);
    /// Dragging towards there, or beside it, takes the type back.
    static bool TakesBack(int sector, PitchType chosen, PitcherParam::PitcherType hand);
};

}  // namespace game
