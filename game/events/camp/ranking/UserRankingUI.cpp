/*
 * Fills the ranking tabs from data that is already loaded and shows one of them at a time. Show
 * resets the view and opens the player's own surroundings; after that, clicks go through
 * ChangeTabView, which hides all lists before filling the chosen one.
 */
#include "game/events/camp/ranking/UserRankingUI.h"

#include <algorithm>

#include "game/events/camp/data/QuizBattingData.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::PointRewardListUI)
COMPONENT(QuizBatting::UserRankingUI)

void PointRewardListUI::Show(const MileRewards& rewards, int64_t nowPoint) {
    // The base class draws the list; this adds the distance to the next reward.
    game::PointRewardListUI::Show(rewards.ToRewardList(), nowPoint);
    m_NextPoint->SetText(fmt::format("次の報酬まであと{}マイル", rewards.nextMile));
}

std::vector<RankingLine> UserRankingUI::LinesOf(const RankingData& data, int64_t myId) {
    // Counts who shares the player's rank. If it is one entry, the rank alone marks the player; if
    // two share rank 5, the id must match as well.
    const auto equals = std::ranges::count(data.rankingList, data.userRank, &RankingSummary::rank);
    std::vector<RankingLine> lines;
    for (const auto& summary : data.rankingList) {
        const CommonData::UserSummary& user = summary.user;
        const bool hasMyRank = summary.rank == data.userRank;
        // A user without a leader gets an empty picture address instead of a null access.
        lines.push_back({.picture = user.leader ? user.leader->GetThumbnailUrl() : "",
                         .team = user.teamId,
                         .name = user.name,
                         .level = fmt::format("Lv.{}", user.level),
                         .point = fmt::format("{}マイル", summary.mile),
                         .rank = summary.rank,
                         .isMe = hasMyRank && (equals == 1 || user.id == myId)});
    }
    return lines;
}

void UserRankingUI::Show() {
    Owner().SetActive(true);
    HideTabs();
    // Without this reset, reopening on the tab shown last would return early from ChangeTabView
    // and leave all lists hidden.
    m_CurrentView = TabView::NONE;
    ChangeTabView(TabView::USER_RANK);
}

void UserRankingUI::OnClickSelect(const Ref<Node>&, int nNum) {
    // The cast is unchecked, so the buttons' numbers must match the values of TabView.
    ChangeTabView(static_cast<TabView>(nNum));
}

void UserRankingUI::HideTabs() {
    m_UserRankingScroll->Hide();
    m_RankingRewardScroll->Hide();
    m_PointRewardUI->Hide();
}

void UserRankingUI::ShowPlayers(const RankingData& data) {
    // The player's id settles ties in either list, as both are built by LinesOf.
    m_UserRankingScroll->ShowLines(data.time, {.isCentering = true},
                                   LinesOf(data, QuizBattingData::Top().user.id));
}

void UserRankingUI::ChangeTabView(TabView view) {
    // A click on the open tab changes nothing, so its list isn't built again.
    if (view == m_CurrentView) return;
    m_CurrentView = view;
    HideTabs();
    RankingTab::Choose(m_TabButton, static_cast<int>(view));
    const RankingList& ranking = QuizBattingData::Ranking();
    if (view == TabView::USER_RANK) ShowPlayers(ranking.userRanking);
    if (view == TabView::TOP30) ShowPlayers(ranking.topUserRanking);
    if (view == TabView::RANK_REWARD) {
        m_RankingRewardScroll->Show(ranking.rankingRewards.ToRewardList());
    }
    if (view == TabView::POINT_REWARD) {
        m_PointRewardUI->Show(ranking.mileRewards, QuizBattingData::Top().totalMile);
    }
}

}  // namespace game::QuizBatting
