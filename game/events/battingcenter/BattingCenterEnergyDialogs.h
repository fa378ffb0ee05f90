/*
 * Sets the event's item numbers and its two energy dialogs, of which the second adds nothing to
 * its base beyond a type of its own.
 */
#pragma once

#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

namespace game {

namespace BattingCenter {

/// As the server numbers them.
ENUM(ENERGY_RECOVERY_ITEM, STAMINA = 0, COST, BRIXA_BALL, POTION_LITE, POTION, NONE = -1)

}  // namespace BattingCenter

class BattingCenterEnergyRecoverDialog : public EnergyListDialog {
public:
    static EnergyRules Rules();
    static BattingCenter::ENERGY_RECOVERY_ITEM ItemOf(EnergyWay way);
};

class BattingCenterEnergyRecoverDialog2 : public EnergyAmountDialog {};

}  // namespace game
