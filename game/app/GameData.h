#pragma once

#include "game/Game.h"

namespace game {

/// The state that the boot parameters, the play scenes and the season share.
struct GameData {
    /// The quest map was opened for the daily challenge.
    static inline bool IsDailychallenge = false;
};

}  // namespace game
