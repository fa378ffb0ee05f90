#pragma once

#include "engine/core/SceneFile.h"
#include "game/Game.h"

namespace game {

/// A table of the game that a file holds: its class has FIELDS and a DATA_ASSET line.
class DataClassBase : public Asset {
public:
    int DATA_VERSION = 0;  // for whoever writes the file
};

}  // namespace game
