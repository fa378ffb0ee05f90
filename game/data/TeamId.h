#pragma once

#include "game/Game.h"

namespace game {

/// The twelve clubs, and the teams of special cards.
ENUM(TeamId, None = 0, Fighters, Eagles, Lions, Marines, Giants, Swallows, Baystars, Dragons,
     Buffaloes, Tigers, Carp, Hawks, Special13, Special14, Special20 = 20, Special30 = 30, Velmora)

}  // namespace game
