/*
 * Reads the server's JSON for mile rewards and the mile exchange, and converts rewards to the form
 * that the ranking screens show. Each Deserialize fills the plain fields through UtilJSON and then
 * reads the nested lists itself; a missing element leaves the record as it was.
 */
#include "game/events/camp/data/MileData.h"

#include "game/data/UtilJSON.h"

namespace game::QuizBatting {

std::string Incentive::GetThumbnailUrl() const {
    return imgPath;
}

void IncentiveList::Deserialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    incentives = UtilJSON::DeserializeMembers<Incentive>(element, "incentives");
}

// A missing key or a value that isn't a list gives an empty vector, so assigning the result also
// clears what an earlier reply brought.
std::vector<IncentiveList> ReadIncentives(const JSONElement& reply, std::string_view key) {
    std::vector<IncentiveList> bands;
    const JSONElement list = reply.getElement(key);
    if (!list.isList()) return bands;
    for (const JSONElement band : list) bands.emplace_back().Deserialize(band);
    return bands;
}

void MileRewards::Deserialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    rewards = ReadIncentives(element, "rewards");
    loops = ReadIncentives(element, "loops");
}

std::vector<CommonData::RankingRewardData> ToRewards(const std::vector<Incentive>& incentives) {
    std::vector<CommonData::RankingRewardData> rewards;
    for (const auto& incentive : incentives) {
        rewards.push_back({.name = incentive.name, .src = incentive.imgPath});
    }
    return rewards;
}

CommonData::RewardListData MileRewards::ToRewardList() const {
    const auto convert = [](const std::vector<IncentiveList>& bands) {
        std::vector<CommonData::RankingRewardList> rows;
        for (const auto& band : bands) {
            // A band with count 3 becomes row 2, and one that keeps the default count of 0 becomes
            // -1.
            rows.push_back({.RewardList = ToRewards(band.incentives),
                            .pt = band.mile,
                            .count = band.count - 1});  // rows count from 0
        }
        return rows;
    };
    return {.rewards = convert(rewards), .loops = convert(loops), .nextPt = nextMile, .time = time};
}

void MileExchangeList::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize(*this, reply);
    items = UtilJSON::DeserializeMembers<MileExchangeItem>(reply, "item");
}

}  // namespace game::QuizBatting
