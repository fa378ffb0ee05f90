/*
 * Makes the pitchers' panel a component; its work is inherited from SlotPanelUI.
 */
#include "game/events/owner/dugout/BullpenUI.h"

#include "game/events/owner/dugout/DugoutMainScene.h"

namespace game::Management {

COMPONENT(Management::BullpenUI)

}
