#include "game/ui/dialogs/EnergyRecoveryItem.h"

namespace game::EVENT {

ENERGY_RECOVERY_ITEM RecoveryItemOf(EnergyWay way, bool isAll) {
    using enum ENERGY_RECOVERY_ITEM;
    switch (way) {
        case EnergyWay::BRIXA_BALL:
            return BRIXABALL;
        case EnergyWay::STAMINA:
            return isAll ? STAMINA : STAMINA_HALF;
        case EnergyWay::COST:
            return isAll ? COST : COST_HALF;
        case EnergyWay::LIGHT_CAN:
            return isAll ? POTION_LITE_2 : POTION_LITE;
        case EnergyWay::CAN:
            return POTION;
        case EnergyWay::GREETING:
        case EnergyWay::NONE:
            break;
    }
    return ENERGY_RECOVERY_ITEM::NONE;
}

}  // namespace game::EVENT
