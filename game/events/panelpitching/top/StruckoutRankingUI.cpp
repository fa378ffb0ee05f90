/*
 * Shows the event's rankings and rewards in tabs, along with the player's own points and rank.
 * Each change of tab goes through ChangeTabView, which hides both scroll views, fills the one that
 * the tab needs from the manager's ranking data and marks the button. The three rankings share one
 * scroll view, while the rewards have their own. Going back returns to the top state and has both
 * views release their data.
 */
#include "game/events/panelpitching/top/StruckoutRankingUI.h"

#include "game/events/panelpitching/top/StruckoutTopManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::Struckout {

COMPONENT(StruckoutRankingUI)

void StruckoutRankingUI::Show() {
    Open();
    ShowOwnLine();
    ChangeTabView(TabType::USER_RANK);
}

void StruckoutRankingUI::Hide() {
    // Without this reset, the next Show could find USER_RANK already current, and ChangeTabView
    // would return before filling the list.
    ChangeTabView(TabType::NONE);
    Owner().SetActive(false);
}

void StruckoutRankingUI::ShowOwnLine() {
    const auto& own = StruckoutTopManager::I()->RankingData().m_myRecord;
    ShowPlayer(own.user ? own.user->teamId : 0, own.user ? own.user->name : "");
    // Rank 0 means unranked: the points still show, but the rank is a dash. Without a ranking
    // record both labels are emptied.
    const bool isRanked = own.ranking && own.ranking->rank != 0;
    m_TotalPoint->SetText(own.ranking ? std::to_string(own.ranking->point) : "");
    m_TotalRank->SetText(isRanked ? std::to_string(own.ranking->rank) : own.ranking ? "-" : "");
}

void StruckoutRankingUI::ChangeTabView(TabType tab) {
    if (tab == m_CurrentTab) return;
    m_UserRankingScroll->Hide();
    m_RankingRewardScroll->Hide();
    m_CurrentTab = tab;
    ShowList(tab);
    RankingTab::Choose(m_TabButton, static_cast<int>(tab));
}

void StruckoutRankingUI::ShowList(TabType tab) {
    const StruckoutRankingData& data = StruckoutTopManager::I()->RankingData();
    switch (tab) {
        case TabType::USER_RANK:
            return m_UserRankingScroll->Show(data.CurrentUserRanking(), data.userRanking.time,
                                             data.userRanking.list, true, true);
        case TabType::TOP30:
            return m_UserRankingScroll->Show(data.Currenttop30Ranking(), data.top30Ranking.time,
                                             data.top30Ranking.list, false, true);
        case TabType::LEAGUE_RANK:
            // No own rank is looked up for the league, so 0 is passed, and the last argument tells
            // whether the player has joined one.
            return m_UserRankingScroll->Show(0, data.leagueRanking.time, data.leagueRanking.list,
                                             false, data.isJoinLeague);
        case TabType::RANK_REWARD:
            return m_RankingRewardScroll->Show(data.rankingReward);
        case TabType::NONE:
            return;
    }
}

void StruckoutRankingUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    // The number given to each button must be the value of its TabType.
    ChangeTabView(static_cast<TabType>(nNum));
}

void StruckoutRankingUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    StruckoutTopManager::I()->ChangeState(StruckoutTopState::Top);
    m_UserRankingScroll->ReleaseListData();
    m_RankingRewardScroll->ReleaseListData();
}

}  // namespace game::Struckout
