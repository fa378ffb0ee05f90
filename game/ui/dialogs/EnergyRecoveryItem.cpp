/*
 * Translates a player's choice into a request in two steps: RecoveryItemOf reduces way and amount
 * to one payment kind, and RecoveryArgs builds the arguments for that kind. Both are plain
 * functions without state. The number of balls skips the first step and is passed straight to the
 * second.
 */
#include "game/ui/dialogs/EnergyRecoveryItem.h"

#include "game/app/GameData.h"

namespace game::EVENT {

ENERGY_RECOVERY_ITEM RecoveryItemOf(EnergyWay way, bool isAll) {
    using enum ENERGY_RECOVERY_ITEM;
    switch (way) {
        case EnergyWay::BRIXA_BALL:
            return BRIXABALL;
        case EnergyWay::STAMINA:
            // Where a way has two amounts, isAll picks between two payment kinds. Balls and the
            // normal can have one kind each, so isAll makes no difference to them.
            return isAll ? STAMINA : STAMINA_HALF;
        case EnergyWay::COST:
            return isAll ? COST : COST_HALF;
        case EnergyWay::LIGHT_CAN:
            return isAll ? POTION_LITE_2 : POTION_LITE;
        case EnergyWay::CAN:
            return POTION;
        // A greeting has no payment kind, so it ends as NONE like no choice at all.
        case EnergyWay::GREETING:
        case EnergyWay::NONE:
            break;
    }
    return ENERGY_RECOVERY_ITEM::NONE;
}

DBRequest::Args RecoveryArgs(ENERGY_RECOVERY_ITEM item, int ballCount) {
    using enum ENERGY_RECOVERY_ITEM;
    // Fixed here and not taken from EnergyRules: changing most or half there doesn't change what
    // these requests say.
    constexpr int all = 6, half = 3;
    const auto energy = [](const char* by, int cost) {
        return DBRequest::Args{{"by", std::string(by)}, {"cost", cost}};
    };
    const auto cans = [](int id) {
        return DBRequest::Args{{"by", std::string("item")}, {"itemId", id}};
    };
    const auto lightCans = [cans](int count) {
        DBRequest::Args args = cans(GameData::ITEM_POTION_LIGHT_ID);
        // Only the light can sends a count; the normal can goes out with just its item ID.
        args["count"] = count;
        return args;
    };
    switch (item) {
        case STAMINA:
            return energy("action", all);
        case STAMINA_HALF:
            return energy("actionHalf", half);
        case COST:
            return energy("attack", all);
        case COST_HALF:
            return energy("attackHalf", half);
        case BRIXABALL:
            // The one kind that uses ballCount: three balls give a cost of 3.
            return energy("qBall", ballCount);
        case POTION_LITE:
            return lightCans(1);
        case POTION_LITE_2:
            return lightCans(2);
        case POTION:
            return cans(GameData::ITEM_POTION_ID);
        case NONE:
            break;
    }
    return {};
}

}  // namespace game::EVENT
