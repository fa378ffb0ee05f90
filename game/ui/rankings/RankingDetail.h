#pragma once

#include <string>
#include <vector>

#include "game/ui/rankings/BrixaSeriesRankingData.h"
#include "game/ui/rankings/PointRewardListUI.h"
#include "game/ui/rankings/RankingRewardScroll.h"
#include "game/ui/rankings/RankingTab.h"
#include "game/ui/rankings/RankingUserScroll.h"

namespace game {

/// An event's ranking in tabs: the players around the own one, the best, rewards by rank, rewards
/// by points. The buttons "Select0" to "Select3" are the tabs.
class RankingDetail : public UtilUIBase {
public:
    INNER_ENUM(TabView, USER_RANK = 0, TOP30, RANK_REWARD, POINT_REWARD, NONE = -1)
    using TabButton = RankingTab;

    /// Opens the first tab, with new lists also when it is open already.
    void Show(BrixaSeriesRankingData data, int myRank, const std::string& time);
    void Setup() { ChangeTabView(TabView::USER_RANK); }
    void Hide() { Owner().SetActive(false); }
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    void ChangeTabView(TabView view);
    void HideTabView(TabView view);
    void ShowTabView(TabView view);

    FIELDS(m_TabButton, m_UserRankingScroll, m_RankingRewardScroll, m_PointRewardUI)

private:
    std::vector<TabButton> m_TabButton;
    Need<RankingUserScroll> m_UserRankingScroll;
    Need<RankingRewardScroll> m_RankingRewardScroll;
    Need<PointRewardListUI> m_PointRewardUI;
    BrixaSeriesRankingData m_RankingData;
    int m_myRank = 0;
    std::string m_Time;
    TabView m_CurrentView = TabView::NONE;
};

}  // namespace game
