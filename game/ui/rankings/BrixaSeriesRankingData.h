#pragma once

#include <string>
#include <vector>

#include "game/data/PlayerName.h"
#include "game/net/CommonData.h"

namespace game {

struct BrixaSeriesRankingMyData {
    FIELDS(id, teamId, teamName, lv, totalPoint, totalRank, termPoint, termRank)

    int id = 0;
    int teamId = 0;
    PlayerName teamName;
    int lv = 0;
    int64_t totalPoint = 0;
    int totalRank = 0;
    int64_t termPoint = 0;
    int termRank = 0;
};

/// What an event's ranking screen shows.
struct BrixaSeriesRankingData {
    /// Of one battle, or of all. Without the wanted part the lists stay.
    void Deserialize(const JSONElement& elem, bool isTerm);

    BrixaSeriesRankingMyData myData;
    std::vector<CommonData::RankingSummaryData> userRanking;  // around the player
    std::vector<CommonData::RankingSummaryData> topRanking;
    CommonData::RewardListData rankingRewardData;
    CommonData::RewardListData pointRewardData;
    std::string time;  // the period, as text
};

}  // namespace game
