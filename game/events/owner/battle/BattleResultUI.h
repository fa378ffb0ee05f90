/*
 * Declares the screen that follows the score of a game. Its widgets fall into three groups, for
 * the league table, the climax series and the Japan series, and Show decides which groups are
 * active before the matching Setup method fills them.
 */
#pragma once

#include "game/events/owner/TeamRanking.h"
#include "game/events/owner/battle/SeriesRows.h"
#include "game/ui/UtilUIBase.h"

namespace game::Management {

/// What the game has changed: the league's table, or the series behind the season.
class BattleResultUI : public UtilUIBase {
public:
    void Show();

    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS(m_LeagueRanking, m_LeagueRankingList, m_CrimaxSeriesObj, m_CrimaxSeriesTournamentList,
           m_RankingNodeList, m_JapanSeries, m_TeamLogo, m_Champion, m_WinLose,
           m_JapanSeriesResultList)

private:
    void SetupLeagueRankingUI(const GameResult& result);
    void SetupCrimaxSeries(const GameResult& result);
    void SetupJapanSeries(const GameResult& result);

    Need<Node> m_LeagueRanking;
    // One row per place, from the top. Rows without a club are hidden, and clubs beyond the last
    // row are not shown.
    std::vector<Ref<LeagueRankingListItem>> m_LeagueRankingList;
    Need<Node> m_CrimaxSeriesObj;
    std::vector<Ref<CrimaxTournamentListItem>> m_CrimaxSeriesTournamentList;
    std::vector<Ref<RankingNode>> m_RankingNodeList;  // 2
    Need<Node> m_JapanSeries;
    // The owner's first
    std::vector<Ref<SpriteView>> m_TeamLogo;
    // These three vectors run in parallel and are read with at(), so each needs two entries.
    std::vector<Ref<Node>> m_Champion;
    std::vector<Ref<Label>> m_WinLose;
    std::vector<Ref<JapanSeriesResultListItem>> m_JapanSeriesResultList;
};

}  // namespace game::Management
