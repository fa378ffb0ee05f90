/*
 * Supplies this event's rules for the shared energy list and translates the way a player chose
 * into the server's item number.
 */
#include "game/events/battingcenter/BattingCenterEnergyDialogs.h"

namespace game {

COMPONENT(BattingCenterEnergyRecoverDialog)
COMPONENT(BattingCenterEnergyRecoverDialog2)

EnergyRules BattingCenterEnergyRecoverDialog::Rules() {
    EnergyRules rules;
    rules.mark = "";
    rules.colour = "";
    rules.namesSingleBall = false;
    return rules;
}

BattingCenter::ENERGY_RECOVERY_ITEM BattingCenterEnergyRecoverDialog::ItemOf(EnergyWay way) {
    using enum BattingCenter::ENERGY_RECOVERY_ITEM;
    switch (way) {
        case EnergyWay::STAMINA:
            return STAMINA;
        case EnergyWay::COST:
            return COST;
        case EnergyWay::BRIXA_BALL:
            return BRIXA_BALL;
        case EnergyWay::LIGHT_CAN:
            return POTION_LITE;
        case EnergyWay::CAN:
            return POTION;
        // Any way outside the five above gives NONE, which is -1 and so cannot be mistaken for
        // STAMINA at 0.
        default:
            return BattingCenter::ENERGY_RECOVERY_ITEM::NONE;
    }
}

}  // namespace game
