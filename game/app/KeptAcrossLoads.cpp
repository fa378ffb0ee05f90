#include "game/app/KeptAcrossLoads.h"

namespace game {

COMPONENT(KeptAcrossLoads)

}  // namespace game
