/*
 * Reads one ranking from a server's answer: the player's own data from the top level, the lists
 * and rewards from either the "term" or the "total" part. Without an answer nothing changes, and
 * without that part the earlier lists and rewards stay.
 */
#include "game/ui/rankings/BrixaSeriesRankingData.h"

#include "game/data/UtilJSON.h"

namespace game {

namespace {

std::vector<CommonData::RankingSummaryData> ReadPlayers(const JSONElement& part, const char* key) {
    std::vector<CommonData::RankingSummaryData> players;
    const JSONElement list = part.getElement(key);
    // Anything but a list gives an empty result, which replaces the players of an earlier call.
    if (!list.isList()) return players;
    for (const JSONElement player : list) players.emplace_back().Deserialize(player);
    return players;
}

/// None when the list is missing or, as the server writes that, an empty array.
CommonData::RewardListData ReadRewards(const JSONElement& part, const char* key,
                                       const std::string& time) {
    CommonData::RewardListData rewards;
    const JSONElement list = part.getElement(key);
    if (!list.isObject()) return rewards;
    rewards.Deseialize(list);
    rewards.time = time;
    return rewards;
}

}  // namespace

void BrixaSeriesRankingData::Deserialize(const JSONElement& elem, bool isTerm) {
    if (!elem) return;
    UtilJSON::GetString(time, "time", elem);
    if (const JSONElement my = elem.getElement("myData")) UtilJSON::Deserialize(myData, my);
    const JSONElement part = elem.getElement(isTerm ? "term" : "total");
    if (!part) return;
    // The part may bring its own time. It has to be read before the rewards, since both reward
    // lists get a copy of it.
    UtilJSON::GetString(time, "time", part);
    topRanking = ReadPlayers(part, "topUserRanking");
    userRanking = ReadPlayers(part, "userRanking");
    rankingRewardData = ReadRewards(part, "rankingRewards", time);
    pointRewardData = ReadRewards(part, "pointRewards", time);
}

}  // namespace game
