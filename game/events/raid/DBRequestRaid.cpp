/*
 * Translates a way of recovering energy into the arguments of a request. ArgsOf keeps no state: it
 * picks a case by eType and lets one of three small helpers build the arguments, for a cost, a can
 * or a number of light cans.
 */
#include "game/events/raid/DBRequestRaid.h"

#include "game/app/GameData.h"

namespace game {

using Raid::ENERGY_RECOVERY_ITEM;

DBRequest::Args DBRequesRaidRecover::ArgsOf(ENERGY_RECOVERY_ITEM eType, int nBrixaBallCount) {
    constexpr int all = 6, half = 3;
    const auto energy = [](const char* by, int cost) {
        return Args{{"by", std::string(by)}, {"cost", cost}};
    };
    const auto cans = [](int id) { return Args{{"by", std::string("item")}, {"itemId", id}}; };
    const auto lightCans = [cans](int count) {
        Args args = cans(GameData::ITEM_POTION_LIGHT_ID);
        // Adds to what `cans` built, so two light cans carry "by", "itemId" and a "count" of 2,
        // while POTION has no "count".
        args["count"] = count;
        return args;
    };
    switch (eType) {
        case ENERGY_RECOVERY_ITEM::STAMINA:
            return energy("action", all);
        case ENERGY_RECOVERY_ITEM::STAMINA_HALF:
            return energy("actionHalf", half);
        case ENERGY_RECOVERY_ITEM::COST:
            return energy("attack", all);
        case ENERGY_RECOVERY_ITEM::COST_HALF:
            return energy("attackHalf", half);
        case ENERGY_RECOVERY_ITEM::BRIXABALL:
            // The one case that uses nBrixaBallCount; the other costs are fixed.
            return energy("qBall", nBrixaBallCount);
        case ENERGY_RECOVERY_ITEM::POTION_LITE:
            return lightCans(1);
        case ENERGY_RECOVERY_ITEM::POTION_LITE_2:
            return lightCans(2);
        case ENERGY_RECOVERY_ITEM::POTION:
            return cans(GameData::ITEM_POTION_ID);
        case ENERGY_RECOVERY_ITEM::NONE:
            break;
    }
    // NONE ends up here with no arguments.
    return {};
}

}  // namespace game
