/*
 * Reads lists of rewards from a reply and drops those that hold none.
 */
#include "game/events/owner/data/Rewards.h"

#include "game/data/UtilJSON.h"

namespace game::Management {

std::string Incentive::GetThumbnailUrl() const {
    return imgPath;
}

std::vector<IncentiveList> ReadIncentives(const JSONElement& reply, const char* key) {
    auto lists = UtilJSON::DeserializeMembers<IncentiveList, Incentive>(reply, key);
    // Otherwise GetDispIncentiveData could return a next reward with nothing in it.
    std::erase_if(lists, [](const IncentiveList& list) { return list.incentives.empty(); });
    return lists;
}

}  // namespace game::Management
