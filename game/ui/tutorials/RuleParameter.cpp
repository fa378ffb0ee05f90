/*
 * Makes RuleParameter known to the engine as a data asset.
 */
#include "game/ui/tutorials/RuleParameter.h"

#include "engine/core/SceneFile.h"

namespace game {

DATA_ASSET(RuleParameter)

}  // namespace game
