#pragma once

#include "game/Game.h"
#include "game/app/Calls.h"

namespace game {

/// The white flash that blinds the batter: an effect from the pool "Flash".
struct FlashCalls {
    /// Grows and fades within these seconds, below the node of the screen's widgets.
    static inline void (*Play)(Node& flash, Node& parent, float fInTime, float fOutTime,
                               float fAlpha) = [](Node&, Node&, float, float, float) {};
};

}  // namespace game
