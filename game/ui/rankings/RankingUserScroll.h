#pragma once

#include <string>
#include <vector>

#include "game/net/CommonData.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

/// The ranked players, with the own row marked and, if wanted, in the middle of the window.
class RankingUserScroll : public RowScroll {
public:
    void Show(int userRank, const std::string& time,
              std::vector<CommonData::RankingSummaryData> lstSummary, bool isCentering,
              bool IsJoinLeague);
    void Setup();
    void SetCenterItem(const Node& row);
    void ReleaseListData();  // the thumbnails; the rows stay

private:
    bool m_IsJoinLeague = false;
    bool m_IsCentering = false;
    std::vector<CommonData::RankingSummaryData> m_RankingList;
    int m_UserRank = 0;
    std::string m_TimeData;
};

}  // namespace game
