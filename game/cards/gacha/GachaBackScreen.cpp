/*
 * Needs only the COMPONENT line, as the methods are inline.
 */
#include "game/cards/gacha/GachaBackScreen.h"

namespace game {

COMPONENT(GachaBackScreen)

}  // namespace game
