#pragma once

#include <memory>

#include "game/data/JSONElement.h"
#include "game/play/players/BatterParam.h"
#include "game/play/players/PitcherParam.h"

namespace game {

/// Both sides of an at-bat from the "pitcher" and "batter" of a reply. Who is missing there stays
/// as he was; a batter counts only against a pitcher.
void ReadAtBatPlayers(const JSONElement& reply, std::shared_ptr<PitcherParam>& pitcher,
                      std::shared_ptr<BatterParam>& batter);

}  // namespace game
