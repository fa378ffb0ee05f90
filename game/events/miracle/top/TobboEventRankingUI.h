#pragma once

#include <vector>

#include "game/pennant/top/PennantTopBlocks.h"
#include "game/ui/rankings/RankingRewardScroll.h"
#include "game/ui/rankings/RankingScroll.h"
#include "game/ui/rankings/RankingTab.h"

namespace game {

/// The rankings of the mascot's events: around the player's league, within it, the best leagues,
/// the rewards.
class TobboEventRankingUI : public PennantEventRanking {
public:
    INNER_ENUM(TabView, LEAGUE_RANKING = 0, LEAGUE_INSIDE_RANKING, TOP30, RANKING_REWARD)

    /// `bLeague`: whether his own line has his league's figures.
    void Show(const TobboEvent::RankingData& ranking, bool bLeague, Action callback) override;
    void Hide() override { Owner().SetActive(false); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>&) override {}

    FIELDS(m_TeamIcon, m_Name, m_Medal, m_LeagueMedal, m_LeagueRank, m_TabButton, m_LeagueScroll,
           m_UserScroll, m_RewardScroll)

private:
    void SetupUserData(bool bLeague);
    void ChangeTabView(TabView view);

    Need<SpriteView> m_TeamIcon;
    Need<Label> m_Name, m_Medal, m_LeagueMedal, m_LeagueRank;
    std::vector<RankingTab> m_TabButton;  // by TabView
    Need<RankingScroll> m_LeagueScroll, m_UserScroll;
    Need<RankingRewardScroll> m_RewardScroll;

    TobboEvent::RankingData m_Data;
    TabView m_CurrentView{};
    Action m_EndCallback;
};

}  // namespace game
