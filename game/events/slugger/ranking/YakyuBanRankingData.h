#pragma once

#include <compare>
#include <optional>
#include <vector>

#include "game/net/CommonData.h"
#include "game/net/DBRequest.h"

namespace game {

ENUM(YAKYUBAN_RANKING_STATE, TOP = 0, MYBEST, TOTAL, RANKING_BY_BASEBALLTEAM)

/// What the ranking scene shows: its top or one of the rankings.
struct YakyuBanRankingState {
    static constexpr int NONE = -1;

    auto operator<=>(const YakyuBanRankingState&) const = default;

    YAKYUBAN_RANKING_STATE State = YAKYUBAN_RANKING_STATE::TOP;
    int KindBaseballTeam = NONE;  // the club, in a ranking by clubs
    int WorldId = NONE;
};

/// A row of a ranking, or none.
using RankingSummary = std::optional<CommonData::RankingSummaryData>;

struct YakyuBanRankingTopData {
    struct WorldRankingData {
        int worldId = -1, teamId = -1;
        RankingSummary rankData;
    };

    static YakyuBanRankingTopData Deserialize(const JSONElement& json);

    FIELDS(worldId, teamId, time)

    int worldId = -1, teamId = -1;
    int64_t time = -1;
    RankingSummary daily, total;
    std::vector<WorldRankingData> worlds;
};

struct YakyuBanRankingDetailData {
    using Rows = std::vector<CommonData::RankingSummaryData>;

    /// Throws when the reply has no "myRanking" or "neighbor". The former is empty, and `self` too,
    /// for who hasn't played yet.
    static YakyuBanRankingDetailData Deserialize(const JSONElement& json);

    FIELDS(time, isJoined)

    int64_t time = -1;
    bool isJoined = false;  // in a league
    CommonData::RankingSummaryData self;
    Rows neighbor, top, guild;
    std::optional<CommonData::RewardListData> rankingRewards;
};

class DBRequestYakyuBanRankingDetail : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "ajax/eventslugger/ranking-detail";

    static Args ArgsOf(const YakyuBanRankingState& state);
    void run(const YakyuBanRankingState& state, ReplyCallback callbackOnResponce,
             ErrorCallback onReceiveError) {
        DBRequest::run(REQUEST_URL, ArgsOf(state), callbackOnResponce, onReceiveError);
    }
};

}  // namespace game
