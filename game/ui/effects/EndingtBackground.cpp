/*
 * Holds just the COMPONENT line; the methods are in the header.
 */
#include "game/ui/effects/EndingtBackground.h"

namespace game {

COMPONENT(EndingtBackground)

}  // namespace game
