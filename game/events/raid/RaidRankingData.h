#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/data/PlayerName.h"
#include "game/events/raid/RaidBoss.h"
#include "game/ui/rankings/RankingUser_Base.h"

/// The event's rankings, of players and of their leagues. What a reply lacks stays as it was.
namespace game::Raid {

using RankingRewardData = CommonData::RankingRewardData;
using RankingRewardList = CommonData::RankingRewardList;
using RewardListData = CommonData::RewardListData;

struct RankingMyData {
    FIELDS(guildId, guildRank, guildRankPoint, point, rank, user)

    int guildId = 0;    // 0: none
    int guildRank = 0;  // of his league
    int64_t guildRankPoint = 0;
    int64_t point = 0;
    int rank = 0;
    std::shared_ptr<PlayerData> user;
};

struct RankingUserRankingList {
    FIELDS(point, rank, user)

    int64_t point = 0;
    int rank = 0;
    std::shared_ptr<PlayerData> user;
};

/// In all lists `time` has the date in its first five characters.
struct RankingUserRanking {
    FIELDS(userRank, time)

    void Deseialize(const JSONElement& element);
    std::vector<RankingLine> Lines() const;

    std::vector<RankingUserRankingList> rankingList;
    int userRank = 0;  // of the player: his row is marked
    std::string time;
};

struct GuildRankingData {
    FIELDS(id, name, lv, emblemImgPath, rank, point)

    int64_t id = 0;
    PlayerName name;
    int lv = 0;
    std::string emblemImgPath;  // on the image server
    int rank = 0;
    int64_t point = 0;
};

struct GuildRankingList {
    FIELDS(time, guildRank)

    void Deseialize(const JSONElement& element);
    std::vector<RankingLine> Lines() const;

    std::vector<GuildRankingData> rankingList;
    std::string time;
    int guildRank = 0;  // of the player's league
};

struct RankingData {
    void Deserialize(const JSONElement& element);

    RankingMyData myRecord;
    RankingUserRanking userRanking;  // around the player
    RankingUserRanking topUserRanking;
    RankingUserRanking guildGroupRanking;  // within his league
    GuildRankingList topGuildRanking;
    GuildRankingList guildRanking;  // around his league
    RewardListData rankingRewards, pointRewards;
};

}  // namespace game::Raid
