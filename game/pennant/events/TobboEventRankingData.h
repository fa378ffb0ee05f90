#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/data/JSONElement.h"
#include "game/data/PlayerName.h"
#include "game/net/CommonData.h"

/// The rankings of the mascot's events, by the medals that players and their leagues have won.
namespace game::TobboEvent {

using LeaderChara = CommonData::LeaderChara;
using RankingRewardData = CommonData::RankingRewardData;
using RankingRewardList = CommonData::RankingRewardList;
using RewardListData = CommonData::RewardListData;

struct User {
    FIELDS(name, lv, prefId, team, leaderChara)

    std::string ThumbnailUrl() const { return leaderChara.GetThumbnailUrl(); }
    std::string GetPrefAndName() const;

    PlayerName name;
    int lv = 0;
    std::string prefId;  // a number
    int team = 0;
    LeaderChara leaderChara;
};

struct PlayerData : User {
    FIELDS_OF(User, id, maxAtk)

    std::string GetThumbnailUrl() const { return ThumbnailUrl(); }

    int64_t id = 0;
    int64_t maxAtk = 0;
};

struct RankingMyData {
    FIELDS(medal, isLeague, user, guildRank, guildRankMedal)

    int medal = 0;
    bool isLeague = false;  // he is in one
    User user;
    int guildRank = 0;  // of his league; 0: none
    int64_t guildRankMedal = 0;
};

struct RankingUserRankingList {
    FIELDS(medal, rank, user)

    int64_t medal = 0;
    int rank = 0;
    PlayerData user;
};

/// The players of one league. In all lists `time` has the date in its first five characters.
struct RankingUserRanking {
    FIELDS(userRank, time)

    void Deseialize(const JSONElement& element);

    std::vector<RankingUserRankingList> rankingList;
    int userRank = 0;
    std::string time;
};

struct GuildRankingData {
    FIELDS(id, name, lv, emblemImgPath, rank, medal)

    int64_t id = 0;
    PlayerName name;
    int lv = 0;
    std::string emblemImgPath;  // on the image server
    int rank = 0;
    int64_t medal = 0;
};

struct GuildRankingList {
    FIELDS(time, guildRank)

    void Deseialize(const JSONElement& element);

    std::vector<GuildRankingData> rankingList;
    std::string time;
    int guildRank = 0;  // of the player's league
};

struct RankingData {
    void Deserialize(const JSONElement& element);

    RankingMyData myRecord;
    RewardListData rankingRewards;
    RankingUserRanking guildGroupRanking;
    GuildRankingList topGuildRanking;
    GuildRankingList guildRanking;  // around the player's league
};

}  // namespace game::TobboEvent
