#include "game/ui/EndingtBackground.h"

namespace game {

COMPONENT(EndingtBackground)

}  // namespace game
