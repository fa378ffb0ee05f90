#pragma once

#include "game/events/owner/data/DBRequestManagement.h"
#include "game/events/owner/data/RankingData.h"
#include "game/ui/rankings/RankingScroll.h"
#include "game/ui/rankings/RankingTab.h"

namespace game::Management {

/// The rows of the ranking.
class UserRankingScroll : public RankingScroll {
public:
    void Show(const NewRankingList& list);
};

/// The owners around the player, or the first thirty. Each tab asks the server.
class UserRankingUI : public UtilUIBase {
public:
    INNER_ENUM(TabView, NONE = -1, USER_RANK, TOP30)

    void Show();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS(m_TabButton, m_UserRankingScroll)

private:
    Routine ChangeTabView(TabView view);

    std::vector<RankingTab> m_TabButton;
    Need<UserRankingScroll> m_UserRankingScroll;
    TabView m_CurrentView = TabView::NONE;
};

}  // namespace game::Management
