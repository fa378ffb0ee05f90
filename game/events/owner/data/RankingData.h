#pragma once

#include "game/data/PlayerName.h"
#include "game/events/owner/data/MatchData.h"

namespace game::Management {

/// Owners by all that their clubs have earned.
struct NewRankingList {
    struct User {
        FIELDS(userId, name, level, teamId, leaderCharaImgPath, totalFund)

        std::string GetLeaderCharaImgPath() const;

        int64_t userId = 0;
        PlayerName name;
        int level = 0;
        int teamId = 0;
        std::string leaderCharaImgPath;
        int64_t totalFund = 0;
    };
    struct Ranking {
        FIELDS(rank, user)

        int rank = 0;
        User user;
    };

    void Deserialize(const JSONElement& reply);
    /// Null when he isn't in the list.
    const Ranking* GetRankingForUserId(int targetUserId) const;

    EventData eventData;
    UserEventData userEventData;
    std::vector<Ranking> userRankingList;
};

/// Owners or leagues by what they have earned.
struct RankingSummary {
    FIELDS(rank, fund)

    int rank = 0;
    int64_t fund = 0;
    CommonData::UserSummary user;
};

struct RankingData {
    void Deserialize(const JSONElement& json);

    std::vector<RankingSummary> rankingList;
    int userRank = 0;  // the player's own
};

/// What the ranks from `headRank` to `tailRank` get.
struct RankingIncentive {
    FIELDS(headRank, tailRank, incentives, borderText)

    int headRank = 0, tailRank = 0;
    std::vector<Incentive> incentives;
    std::string borderText;
};

struct RankingRewards {
    FIELDS(rewards, time)

    std::vector<RankingIncentive> rewards;
    std::string time;
};

/// What the owners get for their money, once or again and again.
struct FundRewards {
    FIELDS(nextFund, time)

    void Deserialize(const JSONElement& json);

    int64_t nextFund = 0;
    std::vector<IncentiveList> rewards, loops;
    std::string time;
};

/// The rankings with their rewards. No screen shows them.
struct RankingList {
    void Deserialize(const JSONElement& reply);

    RankingData topUserRanking, userRanking;
    FundRewards fundRewards;
    RankingRewards rankingRewards;
    UserData userData;
};

}  // namespace game::Management
