/*
 * Holds the event's four rankings and the player's own data, filled from a reply and handed out as
 * display lines.
 */
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/data/PlayerName.h"
#include "game/events/battingcenter/BattingCenterSelectData.h"
#include "game/ui/rankings/RankingUser_Base.h"

namespace game::BattingCenter {

/// A player in one of the event's rankings: by points, or by missions in percent.
struct RankingItemData {
    FIELDS(userId, point, name, level, team, leaderImage, rank)

    int64_t userId = 0;
    // Text, because it holds points in one ranking and a rate in another; LinesOf just appends the
    // unit.
    std::string point;
    PlayerName name;
    int level = 0;
    int team = 0;
    std::string leaderImage;
    int rank = 0;
};

struct BattingCenterRankingData {
    void Deserialize(const JSONElement& reply);

    std::vector<RankingLine> LinesOf(const std::vector<RankingItemData>& items,
                                     const char* unit) const;

    int64_t UserId = 0;
    BattingCenterMyData myData;
    std::vector<RankingItemData> totalRanking, dailyRanking;    // points
    std::vector<RankingItemData> friendRanking, leagueRanking;  // missions
    // True when the reply carried the list, even an empty one, so the list's size cannot replace
    // them.
    bool HasFriend = false, IsJoinLeague = false;
};

}  // namespace game::BattingCenter
