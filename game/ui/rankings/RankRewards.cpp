/*
 * Reads bands of rank rewards from JSON, in the order in which they come. Each element becomes one
 * band with its two ranks, its border text, and a name and picture address for each incentive.
 */
#include "game/ui/rankings/RankRewards.h"

#include "game/data/UtilJSON.h"

namespace game {

std::vector<CommonData::RankingRewardList> ReadRankRewards(const JSONElement& list) {
    std::vector<CommonData::RankingRewardList> rewards;
    for (const JSONElement item : list) {
        // The reference stays valid because rewards does not grow again before the next turn.
        auto& band = rewards.emplace_back();
        UtilJSON::GetLong(band.headR, "headRank", item);
        UtilJSON::GetLong(band.tailR, "tailRank", item);
        UtilJSON::GetString(band.borderText, "border", item);
        for (const JSONElement incentive : item.getElement("incentives")) {
            auto& reward = band.RewardList.emplace_back();
            UtilJSON::GetString(reward.name, "text", incentive);
            UtilJSON::GetString(reward.src, "imgUrl", incentive);
        }
    }
    return rewards;
}

}  // namespace game
