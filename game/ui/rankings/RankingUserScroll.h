/*
 * Declares the list of ranked players, which keeps what Show is given and has Setup turn it into
 * lines for its base.
 */
#pragma once

#include <string>
#include <vector>

#include "game/net/CommonData.h"
#include "game/ui/rankings/RankingScroll.h"

namespace game {

/// The ranked players.
class RankingUserScroll : public RankingScroll {
public:
    void Show(int userRank, const std::string& time,
              std::vector<CommonData::RankingSummaryData> lstSummary, bool isCentering,
              bool IsJoinLeague);
    void Setup();

private:
    // When false, only the text for an empty list changes.
    bool m_IsJoinLeague = false;
    bool m_IsCentering = false;
    std::vector<CommonData::RankingSummaryData> m_RankingList;
    int m_UserRank = 0;
    std::string m_TimeData;
};

}  // namespace game
