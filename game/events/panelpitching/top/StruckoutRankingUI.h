#pragma once

#include "game/events/panelpitching/top/StruckoutRankingData.h"
#include "game/ui/rankings/RankingRewardScroll.h"
#include "game/ui/rankings/RankingTab.h"
#include "game/ui/rankings/RankingTop.h"
#include "game/ui/rankings/RankingUserScroll.h"

namespace game::Struckout {

/// The rankings, one behind each tab. The buttons "Select0" to "Select3" are the tabs.
class StruckoutRankingUI : public RankingTop {
public:
    INNER_ENUM(TabType, USER_RANK = 0, TOP30, LEAGUE_RANK, RANK_REWARD, NONE = -1)

    void Show();
    void Hide();
    void ChangeTabView(TabType tab);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_TotalPoint, m_TotalRank, m_TabButton, m_UserRankingScroll, m_RankingRewardScroll)

private:
    void ShowOwnLine();
    void ShowList(TabType tab);

    Need<Label> m_TotalPoint, m_TotalRank;
    std::vector<RankingTab> m_TabButton;
    Need<RankingUserScroll> m_UserRankingScroll;  // of the first three tabs
    Need<RankingRewardScroll> m_RankingRewardScroll;
    TabType m_CurrentTab = TabType::NONE;
};

}  // namespace game::Struckout
