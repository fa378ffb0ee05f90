/*
 * Reads the rankings and their rewards from replies and finds an owner among them. RankingList
 * hands each part of its reply to that part's own reader. The readers return at once when their
 * element is missing, which leaves the earlier values in place.
 */
#include "game/events/owner/data/RankingData.h"

#include <algorithm>

#include "game/data/UtilJSON.h"

namespace game::Management {

std::string NewRankingList::User::GetLeaderCharaImgPath() const {
    return leaderCharaImgPath;
}

void NewRankingList::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    if (const auto event = reply.getElement("eventData")) {
        eventData = UtilJSON::Deserialize<EventData>(event);
    }
    userEventData.Deserialize(reply.getElement("userEventData"));
    // Emptied before the entries are checked: a reply without a ranking leaves an empty list, not
    // the last one.
    userRankingList.clear();
    const JSONElement entries = reply.getElement("ranking");
    if (!entries || !entries.isList()) return;
    for (const JSONElement entry : entries) {
        // Skipped entries close up, so an index in userRankingList needn't match a rank; take
        // Ranking::rank instead.
        if (!entry || !entry.getElement("user")) continue;  // nobody
        userRankingList.push_back(UtilJSON::Deserialize<Ranking, User>(entry));
    }
}

const NewRankingList::Ranking* NewRankingList::GetRankingForUserId(int targetUserId) const {
    const auto found = std::ranges::find_if(userRankingList, [targetUserId](const Ranking& entry) {
        return entry.user.userId == targetUserId;
    });
    // Points into userRankingList and holds only until the next Deserialize.
    return found == userRankingList.end() ? nullptr : &*found;
}

void RankingData::Deserialize(const JSONElement& json) {
    if (!json) return;
    UtilJSON::GetInt(userRank, "userRank", json);
    rankingList.clear();
    const JSONElement entries = json.getElement("rankingList");
    if (!entries || !entries.isList()) return;
    for (const JSONElement entry : entries) {
        RankingSummary& summary =
            rankingList.emplace_back(UtilJSON::Deserialize<RankingSummary>(entry));
        // The user isn't among the FIELDS of RankingSummary, so the line above doesn't fill it and
        // it is read on its own.
        summary.user.Deserialize(entry.getElement("user"));
    }
}

void FundRewards::Deserialize(const JSONElement& json) {
    if (!json) return;
    // Fills only nextFund and time, the two FIELDS; both lists need ReadIncentives, which also
    // drops entries without a reward.
    UtilJSON::Deserialize(*this, json);
    rewards = ReadIncentives(json, "rewards");
    loops = ReadIncentives(json, "loops");
}

void RankingList::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    topUserRanking.Deserialize(reply.getElement("topUserRanking"));
    userRanking.Deserialize(reply.getElement("userRanking"));
    fundRewards.Deserialize(reply.getElement("fundRewards"));
    if (const auto rewards = reply.getElement("rankingRewards")) {
        UtilJSON::Deserialize<RankingRewards, RankingIncentive, Incentive>(rankingRewards, rewards);
    }
    if (const auto user = reply.getElement("userData")) {
        userData = UtilJSON::Deserialize<UserData>(user);
    }
}

}  // namespace game::Management
