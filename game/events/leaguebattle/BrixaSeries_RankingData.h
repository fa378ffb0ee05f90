#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/data/JSONElement.h"
#include "game/data/PlayerName.h"
#include "game/net/CommonData.h"

/// The fans' rankings as lists of players. The ranking screen reads BrixaSeriesRankingData, which
/// has rewards as well.
namespace game::BrixaSeries {

struct PlayerData {
    FIELDS(id, name, lv, team, maxAtk, prefId, leaderChara)

    std::string GetThumbnailUrl() const;  // the leader's large picture

    int64_t id = 0;
    PlayerName name;
    int lv = 0;
    int team = 0;
    int maxAtk = 0;
    int prefId = 0;
    CommonData::LeaderChara leaderChara;
};

struct ListData {
    FIELDS(user, totalPoint, termPoint, rank)

    PlayerData user;
    int totalPoint = 0, termPoint = 0;
    int rank = 0;
};

struct MyRankingData {
    FIELDS(id, league, teamId, teamName, lv, totalPoint, totalRank, termPoint, termRank)

    int id = 0;
    int league = 0;
    int teamId = 0;
    PlayerName teamName;
    int lv = 0;
    int totalPoint = 0, totalRank = 0;
    int termPoint = 0, termRank = 0;
};

struct BrixaSeries_RankingData {
    void Deserialize(const JSONElement& reply);
    /// None of something that is no list.
    static std::vector<ListData> ListDataDeserialize(const JSONElement& list);

    MyRankingData myData;
    std::vector<ListData> friends;  // "friend" in replies
    std::vector<ListData> total, term;
};

}  // namespace game::BrixaSeries
