#pragma once

#include "game/net/CommonData.h"

namespace game {

/// What ranks bring, from the list of bands that some events send: "headRank", "tailRank", "border"
/// and "incentives". The border is as it was sent.
std::vector<CommonData::RankingRewardList> ReadRankRewards(const JSONElement& list);

}  // namespace game
