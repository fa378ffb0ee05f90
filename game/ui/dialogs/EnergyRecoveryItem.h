#pragma once

#include "game/net/DBRequest.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

namespace game::EVENT {

/// What pays for an event's energy, as its request tells the server.
ENUM(ENERGY_RECOVERY_ITEM, NONE = -1, STAMINA = 0, STAMINA_HALF, COST, COST_HALF, BRIXABALL,
     POTION_LITE, POTION_LITE_2, POTION)

/// For a way that the player has chosen, and whether he wants all energy; see EnergyRecovery.
ENERGY_RECOVERY_ITEM RecoveryItemOf(EnergyWay way, bool isAll);
/// The arguments of that request, for an event with six points of energy.
DBRequest::Args RecoveryArgs(ENERGY_RECOVERY_ITEM item, int ballCount);

}  // namespace game::EVENT
