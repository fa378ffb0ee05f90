#pragma once

#include <vector>

#include "game/events/camp/data/CampRankingData.h"
#include "game/ui/rankings/PointRewardListUI.h"
#include "game/ui/rankings/RankingRewardScroll.h"
#include "game/ui/rankings/RankingScroll.h"
#include "game/ui/rankings/RankingTab.h"

namespace game::QuizBatting {

/// The rewards for collected miles.
class PointRewardListUI : public game::PointRewardListUI {
public:
    void Show(const MileRewards& rewards, int64_t nowPoint);
};

/// Four tabs: the players around the own one, the best, rewards by rank, rewards by miles. The
/// buttons "Select0" to "Select3" are the tabs.
class UserRankingUI : public UtilUIBase {
public:
    INNER_ENUM(TabView, USER_RANK = 0, TOP30, RANK_REWARD, POINT_REWARD, NONE = -1)

    /// `myId`: among equal ranks, who the player is.
    static std::vector<RankingLine> LinesOf(const RankingData& data, int64_t myId);

    /// Opens the first tab, with new lists also when it is open already.
    void Show();
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void ChangeTabView(TabView view);

    FIELDS(m_TabButton, m_UserRankingScroll, m_RankingRewardScroll, m_PointRewardUI)

private:
    void HideTabs();
    void ShowPlayers(const RankingData& data);

    std::vector<RankingTab> m_TabButton;
    Need<RankingScroll> m_UserRankingScroll;
    Need<RankingRewardScroll> m_RankingRewardScroll;
    Need<PointRewardListUI> m_PointRewardUI;
    TabView m_CurrentView = TabView::NONE;
};

}  // namespace game::QuizBatting
