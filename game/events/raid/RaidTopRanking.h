/*
 * Declares the raid's ranking screen and its two halves. RaidRankingView holds the two lists that
 * both halves use and the change of tabs; each subclass adds one list of its own and fills the
 * lists through HideTabView and ShowTabView. The data is held by plain pointers, so the scene's
 * object must outlive the open screen.
 */
#pragma once

#include <vector>

#include "game/events/raid/RaidRankingData.h"
#include "game/ui/rankings/PointRewardListUI.h"
#include "game/ui/rankings/RankingRewardScroll.h"
#include "game/ui/rankings/RankingScroll.h"
#include "game/ui/rankings/RankingTab.h"
#include "game/ui/rankings/RankingTop.h"

namespace game {

class RaidTopScene;

/// Half of the rankings, in tabs: the buttons "Select0" and so on.
class RaidRankingView : public UtilUIBase {
public:
    /// Opens the first tab, with new lists also when it is open already.
    void Show(const Raid::RankingData& data);
    void Hide() { Owner().SetActive(false); }
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS(m_TabButton, m_UserRankingScroll, m_RankingRewardScroll)

protected:
    void ChangeTabView(int view);
    // Hides just the subclass's own list; ChangeTabView itself hides the two shared ones.
    virtual void HideTabView() = 0;
    virtual void ShowTabView(int tab) = 0;

    std::vector<RankingTab> m_TabButton;
    Need<RankingScroll> m_UserRankingScroll;
    Need<RankingRewardScroll> m_RankingRewardScroll;
    const Raid::RankingData* m_Data = nullptr;  // of the scene

private:
    // -1 is no tab, until Show opens tab 0.
    int m_CurrentView = -1;
};

class RaidTopRankUserRankingUI : public RaidRankingView {
public:
    // The values are the numbers of the buttons, as ShowTabView casts one to the other: button 2
    // opens RANK_REWARD. A new order here needs the same order of buttons.
    INNER_ENUM(TabView, USER_RANK = 0, TOP30, RANK_REWARD, POINT_REWARD)

    FIELDS_OF(RaidRankingView, m_PointRewardUI)

protected:
    void HideTabView() override;
    void ShowTabView(int tab) override;

private:
    Need<PointRewardListUI> m_PointRewardUI;
};

class RaidTopRankingLeagueRankingUI : public RaidRankingView {
public:
    // TOP30 is 2 here but 1 for the players, so a tab's number has a meaning only within its
    // class.
    INNER_ENUM(TabView, LEAGUE_RANKING = 0, LEAGUE_INSIDE_RANKING, TOP30, RANKING_REWARD)

    FIELDS_OF(RaidRankingView, m_LeagueRankingScroll)

protected:
    void HideTabView() override;
    void ShowTabView(int tab) override;

private:
    Need<RankingScroll> m_LeagueRankingScroll;
};

/// The event's rankings: of the players, and by a button of their leagues.
class RaidTopRanking : public RankingTop {
public:
    INNER_ENUM(VIEW, NONE = -1, PLAYER, LEAGUE)

    void Show(Raid::RankingData& data, RaidTopScene& scene);
    void Hide();
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_Point, m_Rank, m_LeaguePoint, m_LeagueRank, m_UserRankingUI, m_LeagueRankingUI)

protected:
    ServerAnswer RequestOtherView() override;
    void ShowOtherView(const JSONElement& reply) override;

private:
    void UpdateUserstatus();
    void ChangeMainView(VIEW view);

    Need<Label> m_Point, m_Rank, m_LeaguePoint, m_LeagueRank;
    Need<RaidTopRankUserRankingUI> m_UserRankingUI;
    Need<RaidTopRankingLeagueRankingUI> m_LeagueRankingUI;
    Raid::RankingData* m_CachedData = nullptr;  // of the scene
    // Set only by ChangeMainView; the request and the reply both read it to find the other side.
    VIEW m_eCurrentViewType = VIEW::NONE;
    Ref<RaidTopScene> m_Scene;
};

}  // namespace game
