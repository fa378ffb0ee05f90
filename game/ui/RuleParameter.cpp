/*
 * Applies DATA_ASSET to RuleParameter, and defines nothing else.
 */
#include "game/ui/RuleParameter.h"

#include "engine/core/SceneFile.h"

namespace game {

DATA_ASSET(RuleParameter)

}  // namespace game
