#pragma once

#include "game/Game.h"

namespace game {

/// On a top node of a scene: it stays when other scenes load.
class KeptAcrossLoads : public Component {
public:
    void OnWake() override { World::KeepAcrossLoads(Owner()); }
};

}  // namespace game
