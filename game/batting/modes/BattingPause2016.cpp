/*
 * Registers the pause button's component; its behaviour stands in the header.
 */
#include "game/batting/modes/BattingPause2016.h"

namespace game {

COMPONENT(BattingPause2016)

}  // namespace game
