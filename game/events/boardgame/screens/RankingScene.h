#pragma once

#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/ui/SubScene.h"
#include "game/ui/rankings/RankingScroll.h"
#include "game/ui/rankings/RankingTab.h"
#include "game/ui/rankings/RankingTop.h"

namespace game::SugorokuGame {

/// Three rankings in tabs. Each is fetched when it is chosen.
class UserRankingUI : public UtilUIBase {
public:
    INNER_ENUM(TabView, NONE = -1, USER_RANK, TOP30, LEAGUE_INSIDE_RANK)

    void Show();  // the one around the player, which the main screen has fetched
    Routine ChangeTabView(TabView tab);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS(m_TabButton, m_UserRankingScroll)

private:
    void ShowTab(TabView tab);

    std::vector<RankingTab> m_TabButton;
    Need<RankingScroll> m_UserRankingScroll;
    TabView m_CurrentView = TabView::NONE;
};

class RankingTopUI : public RankingTop {
public:
    void Show();
    void UpdateUserstatus();
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_Point, m_Rank, m_UserRankingUI)

private:
    Need<Label> m_Point, m_Rank;
    Need<UserRankingUI> m_UserRankingUI;
};

class RankingScene : public SubScene {
public:
    void Show() override;

    FIELDS(m_RankingTopUI)

private:
    Need<RankingTopUI> m_RankingTopUI;
};

}  // namespace game::SugorokuGame
