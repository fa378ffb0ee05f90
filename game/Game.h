#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "toolkit/Toolkit.h"

/// The game's own code. Engine and toolkit names can be used as they are; where the game has a
/// class of the same name, its own comes first.
namespace game {

using namespace engine;
using namespace toolkit;

}  // namespace game
