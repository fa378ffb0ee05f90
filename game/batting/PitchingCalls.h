#pragma once

#include "engine/graphics/Material.h"
#include "game/Game.h"
#include "game/app/Calls.h"

namespace game {

/// What an at-bat needs of the pitching duel, which runs in the same scene seen from the mound. See
/// PLAY_MODE.
struct PitchingCalls {
    /// Takes over a released pitch: aims it and moves the ball.
    static inline void (*Pitching)() = [] {};
    static inline bool (*IsOut)() = [] { return false; };
    static inline bool (*IsFailuar)() = [] { return false; };  // the last swing failed
    /// Shows the pitcher's number; none outside the duel.
    static inline Ref<Material> (*PitcherBackNumber)() = [] { return Ref<Material>(); };
    /// The middle of one of the nine areas at which the duel aims.
    static inline Vec3 (*GetAreaPosition)(int area) = [](int) { return Vec3(0); };
};

}  // namespace game
