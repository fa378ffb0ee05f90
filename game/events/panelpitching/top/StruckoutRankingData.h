#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/data/JSONElement.h"
#include "game/net/CommonData.h"

namespace game::Struckout {

struct StruckoutRanking {
    void Deserialize(const JSONElement& elem);
    /// Of the player with that id; -1 when he isn't in the list.
    int RankOf(int64_t userId) const;

    std::string time = "--/-- --:-- 時点";
    std::vector<CommonData::RankingSummaryData> list;
};

/// The rankings of the event.
struct StruckoutRankingData {
    void Deserialize(const JSONElement& elem);

    std::string time() const;  // of the player's own record
    int CurrentUserRanking() const { return userRanking.RankOf(OwnId()); }
    int Currenttop30Ranking() const { return top30Ranking.RankOf(OwnId()); }

    CommonData::RankingSummaryData m_myRecord;
    StruckoutRanking userRanking;  // those around the player
    StruckoutRanking top30Ranking;
    StruckoutRanking leagueRanking;
    bool isJoinLeague = false;
    CommonData::RewardListData rankingReward;

private:
    int64_t OwnId() const { return m_myRecord.user ? m_myRecord.user->id : -1; }
    void ReadRewards(const JSONElement& list);
};

}  // namespace game::Struckout
