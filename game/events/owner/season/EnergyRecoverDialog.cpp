/*
 * Gives the shared energy dialogs the rules and payments of this event: MainUI sets Rules() before
 * it asks, then turns the chosen way into a request with PaymentOf().
 */
#include "game/events/owner/season/EnergyRecoverDialog.h"

#include "game/events/owner/data/UserEventData.h"

namespace game::Management {

COMPONENT(Management::EnergyRecoverDialog)
COMPONENT(Management::EnergyRecoverDialog2)

EnergyRules EnergyRecoverDialog::Rules() {
    EnergyRules rules;
    rules.most = UserEventData::ENERGY_MAX;
    rules.half = 4;
    return rules;
}

EnergyPayment EnergyRecoverDialog::PaymentOf(EnergyWay way, bool isAll, int count) {
    constexpr int CAN = 1, LIGHT_CAN = 3;  // item ids
    using enum RequestEnergyRecoverItemType;
    // Stamina and cost have their own request types for the greater and the half amount, so
    // `count` is unused there. Balls and cans pass `count` on and ignore `isAll`.
    switch (way) {
        case EnergyWay::BRIXA_BALL:
            return {BRIXABALL, 0, count};
        case EnergyWay::STAMINA:
            return {isAll ? STAMINA : STAMINA_HALF};
        case EnergyWay::COST:
            return {isAll ? COST : COST_HALF};
        case EnergyWay::LIGHT_CAN:
            return {ITEM, LIGHT_CAN, count};
        case EnergyWay::CAN:
            return {ITEM, CAN, count};
        default:
            return {};
    }
}

}  // namespace game::Management
