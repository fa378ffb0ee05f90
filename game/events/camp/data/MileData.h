#pragma once

#include <string>
#include <vector>

#include "game/net/CommonData.h"

/// What the player gets for miles, and for collecting them.
namespace game::QuizBatting {

struct Incentive {
    FIELDS(name, imgPath)

    std::string GetThumbnailUrl() const;

    std::string name;
    std::string imgPath;
};

/// The rewards for so many collected miles.
struct IncentiveList {
    FIELDS(mile, count)

    void Deserialize(const JSONElement& element);
    bool IsEmpty() const { return incentives.empty(); }

    std::vector<Incentive> incentives;
    int mile = 0;
    int count = 0;  // of rewards that come again and again: which one
};
std::vector<IncentiveList> ReadIncentives(const JSONElement& reply, std::string_view key);

/// All of them.
struct MileRewards {
    FIELDS(nextMile, time)

    void Deserialize(const JSONElement& element);
    /// As the ranking screens show rewards.
    CommonData::RewardListData ToRewardList() const;

    int nextMile = 0;  // miles that are missing
    std::vector<IncentiveList> rewards, loops;
    std::string time;
};

std::vector<CommonData::RankingRewardData> ToRewards(const std::vector<Incentive>& incentives);

struct MileExchangeItem {
    FIELDS(name, mile, nowCount, maxCount, imgPath, imgVer, key, status)

    bool isTradable() const { return status == 1; }

    std::string name;
    int mile = 0;  // its price
    int nowCount = 0, maxCount = 0;
    std::string imgPath;
    int imgVer = 0;
    int key = 0;
    int status = 0;
};

struct MileExchangeList {
    FIELDS(mile)

    void Deserialize(const JSONElement& reply);

    int mile = 0;  // the player has
    std::vector<MileExchangeItem> items;
};

}  // namespace game::QuizBatting
