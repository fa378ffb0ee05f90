#pragma once

#include <memory>

#include "game/Game.h"
#include "game/app/Calls.h"

namespace game {

class PitcherModelBase;
struct PitcherParam;

/// Pitchers of single modes, who are made ready in ways of their own.
struct PitcherModelCalls {
    /// The batting machine of the board game.
    static inline void (*InitSugorokuMachine)(PitcherModelBase& model) = [](PitcherModelBase&) {};
    /// The pitcher of the board with panels; a machine when there is no record.
    static inline void (*InitYakyuban)(PitcherModelBase& model,
                                       const std::shared_ptr<PitcherParam>& param) =
        [](PitcherModelBase&, const std::shared_ptr<PitcherParam>&) {};
};

}  // namespace game
