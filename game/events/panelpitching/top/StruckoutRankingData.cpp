/*
 * Reads the event's rankings, the player's own record and the rank rewards from JSON, and finds a
 * player's rank by id. StruckoutRanking handles one list, and StruckoutRankingData combines three
 * of them with the rest. The own record is read first, because the time shown with the rewards
 * comes from it; it also supplies the id for the player's lookups.
 */
#include "game/events/panelpitching/top/StruckoutRankingData.h"

#include <algorithm>

#include "game/app/UtilSystem.h"
#include "game/data/UtilJSON.h"
#include "game/ui/rankings/RankRewards.h"

namespace game::Struckout {

void StruckoutRanking::Deserialize(const JSONElement& elem) {
    // A missing element leaves the placeholder time and the list as they are.
    if (!elem) return;
    time.clear();
    UtilJSON::GetString(time, "time", elem);
    for (const JSONElement one : elem.getElement("list")) {
        auto& summary = list.emplace_back();
        summary.Deserialize(one);
        // RankOf reads ranking without a check, so an entry that came without one gets an empty
        // one here.
        if (!summary.ranking) summary.ranking = std::make_shared<CommonData::RankingData>();
    }
}

int StruckoutRanking::RankOf(int64_t userId) const {
    const auto found = std::ranges::find_if(
        list, [userId](const auto& summary) { return summary.user && summary.user->id == userId; });
    return found == list.end() ? -1 : found->ranking->rank;
}

void StruckoutRankingData::Deserialize(const JSONElement& elem) {
    if (const JSONElement own = elem.getElement("myRecord")) m_myRecord.Deserialize(own);
    userRanking.Deserialize(elem.getElement("neighbor"));
    top30Ranking.Deserialize(elem.getElement("top"));
    const JSONElement league = UtilJSON::GetRecord(elem, "guild");
    // A value that is neither list nor object means that the player is in no league.
    isJoinLeague = league.isList() || league.isObject();
    leagueRanking.Deserialize(league);
    ReadRewards(elem.getElement("rankingRewards"));
}

void StruckoutRankingData::ReadRewards(const JSONElement& list) {
    if (!list.isList() || list.getCount() == 0) return;
    rankingReward.rewards = ReadRankRewards(list);
    for (auto& band : rankingReward.rewards) {
        // An empty border stays empty, so that no caption without points appears.
        if (!band.borderText.empty()) {
            band.borderText = fmt::format("報酬ボーダー　{}PT", band.borderText);
        }
    }
    rankingReward.time = time();
}

std::string StruckoutRankingData::time() const {
    const auto& own = m_myRecord.ranking;
    // Without a record, or with a time of 0 or less, dashes stand in for a date.
    if (!own || own->time <= 0) return "--/-- --:--";
    return UtilSystem::UnixtimeToString(own->time, "MM/dd HH:mm") + " 時点";
}

}  // namespace game::Struckout
