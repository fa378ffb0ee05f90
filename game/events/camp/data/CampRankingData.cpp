/*
 * Reads the camp's rankings and their rewards from JSON and converts the rewards for the common
 * reward list. RankingList hands each section of the reply to its own reader, and these fill the
 * nested lists that the plain field reading doesn't cover.
 */
#include "game/events/camp/data/CampRankingData.h"

#include "game/data/UtilJSON.h"

namespace game::QuizBatting {

void RankingData::Deserialize(const JSONElement& element) {
    // A missing section keeps what was read before.
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    // Cleared before the list is checked, so a section without a list ends up empty instead of
    // keeping old players.
    rankingList.clear();
    const JSONElement list = element.getElement("rankingList");
    if (!list.isList()) return;
    for (const JSONElement player : list) {
        // The reference holds only until the next emplace_back, so the user is filled in within
        // the same pass.
        auto& summary = rankingList.emplace_back(UtilJSON::Deserialize<RankingSummary>(player));
        if (const JSONElement user = player.getElement("user")) summary.user.Deserialize(user);
    }
}

void RankingRewards::Deserialize(const JSONElement& element) {
    if (!element) return;
    UtilJSON::Deserialize(*this, element);
    rewards.clear();
    const JSONElement list = element.getElement("rewards");
    if (!list.isList()) return;
    for (const JSONElement band : list) {
        auto& reward = rewards.emplace_back(UtilJSON::Deserialize<RankingIncentive>(band));
        reward.incentives = UtilJSON::DeserializeMembers<Incentive>(band, "incentives");
    }
}

CommonData::RewardListData RankingRewards::ToRewardList() const {
    CommonData::RewardListData shown;
    shown.time = time;
    for (const auto& band : rewards) {
        // Each band keeps its place and its range of ranks, headRank to tailRank; only its
        // incentives are converted.
        shown.rewards.push_back({.RewardList = ToRewards(band.incentives),
                                 .headR = band.headRank,
                                 .tailR = band.tailRank,
                                 .borderText = band.borderText});
    }
    return shown;
}

void RankingList::Deserialize(const JSONElement& reply) {
    topUserRanking.Deserialize(reply.getElement("topUserRanking"));
    userRanking.Deserialize(reply.getElement("userRanking"));
    mileRewards.Deserialize(reply.getElement("mileRewards"));
    rankingRewards.Deserialize(reply.getElement("rankingRewards"));
}

}  // namespace game::QuizBatting
