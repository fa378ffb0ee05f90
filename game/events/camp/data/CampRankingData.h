#pragma once

#include <string>
#include <vector>

#include "game/events/camp/data/MileData.h"

namespace game::QuizBatting {

struct RankingSummary {
    FIELDS(rank, mile)

    int rank = 0;
    int mile = 0;
    CommonData::UserSummary user;
};

/// Some of the ranked players.
struct RankingData {
    FIELDS(userRank, time)

    void Deserialize(const JSONElement& element);

    std::vector<RankingSummary> rankingList;
    int userRank = 0;  // the player's own
    std::string time;
};

/// What the ranks from one to another get.
struct RankingIncentive {
    FIELDS(headRank, tailRank, borderText)

    int headRank = 0, tailRank = 0;
    std::vector<Incentive> incentives;
    std::string borderText;
};

struct RankingRewards {
    FIELDS(time)

    void Deserialize(const JSONElement& element);
    CommonData::RewardListData ToRewardList() const;

    std::vector<RankingIncentive> rewards;
    std::string time;
};

struct RankingList {
    /// What the reply lacks stays as it was.
    void Deserialize(const JSONElement& reply);

    RankingData topUserRanking;  // the best
    RankingData userRanking;     // those around the player
    MileRewards mileRewards;
    RankingRewards rankingRewards;
};

}  // namespace game::QuizBatting
