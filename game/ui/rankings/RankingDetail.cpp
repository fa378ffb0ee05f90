/*
 * Keeps an event's ranking data and shows one tab of it at a time. A tap arrives as a number that
 * is cast straight to a tab, so it has to be one of the enum's values. ChangeTabView then hides
 * the old view, fills the new one from the stored data and marks its button.
 */
#include "game/ui/rankings/RankingDetail.h"

namespace game {

COMPONENT(RankingDetail)

void RankingDetail::Show(BrixaSeriesRankingData data, int myRank, const std::string& time) {
    m_RankingData = std::move(data);
    m_myRank = myRank;
    m_Time = time;
    Owner().SetActive(true);
    // Without these two steps ChangeTabView would return early while the first tab is still
    // current, and the former lists would stay on the screen.
    HideTabView(m_CurrentView);
    m_CurrentView = TabView::NONE;
    ChangeTabView(TabView::USER_RANK);
}

void RankingDetail::OnClickSelect(const Ref<Node>&, int nNum) {
    ChangeTabView(static_cast<TabView>(nNum));
}

void RankingDetail::ChangeTabView(TabView view) {
    if (view == m_CurrentView) return;
    HideTabView(m_CurrentView);
    m_CurrentView = view;
    ShowTabView(view);
    RankingTab::Choose(m_TabButton, static_cast<int>(view));
}

void RankingDetail::HideTabView(TabView view) {
    switch (view) {
        // Both tabs share one scroll, so a change between them hides it and then fills it anew.
        case TabView::USER_RANK:
        case TabView::TOP30:
            return m_UserRankingScroll->Hide();
        case TabView::RANK_REWARD:
            return m_RankingRewardScroll->Hide();
        case TabView::POINT_REWARD:
            return m_PointRewardUI->Hide();
        case TabView::NONE:
            return;
    }
}

void RankingDetail::ShowTabView(TabView view) {
    switch (view) {
        case TabView::USER_RANK:
            // The list around the player is centred on the own row, the list of the best is not.
            return m_UserRankingScroll->Show(m_myRank, m_Time, m_RankingData.userRanking, true,
                                             true);
        case TabView::TOP30:
            return m_UserRankingScroll->Show(m_myRank, m_Time, m_RankingData.topRanking, false,
                                             true);
        case TabView::RANK_REWARD:
            return m_RankingRewardScroll->Show(m_RankingData.rankingRewardData);
        case TabView::POINT_REWARD:
            return m_PointRewardUI->Show(m_RankingData.pointRewardData,
                                         m_RankingData.myData.totalPoint);
        case TabView::NONE:
            return;
    }
}

}  // namespace game
