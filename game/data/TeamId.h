#pragma once

#include "game/Game.h"

namespace game {

/// The twelve clubs.
ENUM(TeamId, None = 0, Fighters, Eagles, Lions, Marines, Giants, Swallows, Baystars, Dragons,
     Buffaloes, Tigers, Carp, Hawks)

}  // namespace game
