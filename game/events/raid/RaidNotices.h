#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/events/raid/RaidTopData.h"

/// What the raid's top screen tells the player, as texts for its dialogs.
namespace game::Raid {

struct Notice {
    std::string title, text;
    std::string image;  // its whole address; empty: none
};

struct Notices {
    /// Of points that have been reached.
    static Notice PointRewards(const std::vector<PointIncentive>& rewards);
    /// Of a final rank; none without a reward.
    static std::optional<Notice> FinalRanking(const std::string& title, int rank,
                                              const RaidTopData::Incentives& rewards);
    static Notice Achievement(const achieveInfo& info, const RaidTopData::Incentives& rewards);
    /// What a boss has brought, point by point.
    static Notice Result(const ResultBoss& result);
    static Notice BossRewards(const ResultBoss& result);
    static Notice SpecialReward(const BossIncentive& reward);
};

}  // namespace game::Raid
