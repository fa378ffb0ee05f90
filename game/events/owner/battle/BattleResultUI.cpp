/*
 * Shows where a finished game leaves the owner's team, from ManagementData::gameResultData. Show
 * picks the layout by the kind of series: the league table alone, a smaller table above the climax
 * bracket, or the Japan series in place of the table. The Setup methods fill the chosen parts
 * before the entrance plays, and closing leaves the battle scene altogether.
 */
#include "game/events/owner/battle/BattleResultUI.h"

#include <algorithm>

#include "game/events/owner/battle/BattleScene.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::Management {

COMPONENT(Management::BattleResultUI)

namespace {

/// Fills as many rows as there are records, and hides the others.
template <class Rows, class Records, class Fill>
void FillRows(const Rows& rows, const Records& records, Fill fill) {
    // Runs over the rows, not the records: records beyond the last row are dropped, and a record
    // is read only once its index is known to exist. With 6 rows and 4 records, rows 0 to 3 are
    // filled and rows 4 and 5 are hidden.
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->Owner().SetActive(i < records.size());
        if (i < records.size()) fill(*rows[i], records[i], int(i));
    }
}

}  // namespace

void BattleResultUI::Show() {
    const GameResult& result = *ManagementData::gameResultData;
    const bool isCrimax = ManagementData::IsCrimaxSeriesFromOfficeData();
    const bool isJapan = ManagementData::IsJapanSeriesFromOfficeData();
    m_LeagueRanking->SetActive(!isJapan);
    const float size = isCrimax ? 0.72f : 1;  // leaves room for the bracket below
    m_LeagueRanking->SetLocalScale({size, size, 1});
    m_CrimaxSeriesObj->SetActive(isCrimax);
    m_JapanSeries->SetActive(isJapan);
    SetupLeagueRankingUI(result);
    if (isCrimax) SetupCrimaxSeries(result);
    if (isJapan) SetupJapanSeries(result);
    Owner().SetActive(true);
    SetButtonEnable(false);  // its button lies where that of the game was just tapped
    PlayInAnimation([this] {
        // Given back only when the entrance has ended, just before the tutorial may appear.
        SetButtonEnable(true);
        UtilTutorial::ShowTutorial(TutorialIds::MANAGEMENT_NEW_5);
    });
}

void BattleResultUI::SetupLeagueRankingUI(const GameResult& result) {
    const auto& table = result.teamScoreList;
    const int myTeam = result.userEventData.teamId;
    // An empty table is fine: front() is called only inside the fill, which runs only for a record
    // that exists. `place` counts from 0, so the first club gets rank 1.
    FillRows(m_LeagueRankingList, table,
             [&](LeagueRankingListItem& row, const TeamScoreData& score, int place) {
                 row.Setup(place + 1, score, table.front(), score.teamId == myTeam);
             });
}

void BattleResultUI::SetupCrimaxSeries(const GameResult& result) {
    FillRows(m_CrimaxSeriesTournamentList, result.teamScoreList,
             [](CrimaxTournamentListItem& row, const TeamScoreData& score, int) {
                 row.Setup(score.teamId);
             });
    // Maps each node to its entry in bracketUnit, so the node list may hold no more than these
    // two. The final's node stays hidden until the reply has at least three units; with two, only
    // the first node shows.
    constexpr size_t UNIT_OF_NODE[] = {0, 2};  // the final stage is the third unit
    for (size_t i = 0; i < m_RankingNodeList.size(); ++i) {
        const size_t unit = UNIT_OF_NODE[i];
        const bool isThere = unit < result.bracketUnit.size();
        m_RankingNodeList[i]->Owner().SetActive(isThere);
        if (!isThere) continue;
        m_RankingNodeList[i]->Setup(result.bracketUnit[unit], result.userEventData.teamId);
    }
}

void BattleResultUI::SetupJapanSeries(const GameResult& result) {
    const auto& games = result.bracketUnit;
    FillRows(m_JapanSeriesResultList, games,
             [](JapanSeriesResultListItem& row, const BracketUnit& game, int) { row.Setup(game); });
    constexpr int WINS_OF_CHAMPION = 4;
    // BracketUnit::isFinished is passed as a projection, so this counts the games whose flag is
    // set.
    const int finished = int(std::ranges::count_if(games, &BracketUnit::isFinished));
    const int teams[] = {result.user.teamId, result.opponentUser.teamId};
    // wins[0] is shown beside the owner's logo but counts the games where score1 is higher, so
    // score1 has to be the owner's in each unit. Equal scores count for neither side.
    const int wins[] = {
        int(std::ranges::count_if(games, [](const auto& g) { return g.score1 > g.score2; })),
        int(std::ranges::count_if(games, [](const auto& g) { return g.score2 > g.score1; }))};
    for (size_t i = 0; i < 2; ++i) {
        m_TeamLogo.at(i)->SetSprite(ManagementUtil::ClubSprite("TeamLogo", teams[i]));
        // One side needs four wins of its own; four finished games that stand at 3 to 1 crown
        // nobody yet.
        m_Champion.at(i)->SetActive(finished >= WINS_OF_CHAMPION && wins[i] >= WINS_OF_CHAMPION);
        const auto colour = [](int count, TextColorType type) {
            return ManagementUtil::ChangeTextColor(std::to_string(count), type);
        };
        // One side's losses are the other side's wins, so draws appear in neither number. At 4
        // wins to 2, the first line reads 4勝2敗 and the second 2勝4敗.
        m_WinLose.at(i)->SetText(colour(wins[i], TextColorType::RED) + "勝" +
                                 colour(wins[1 - i], TextColorType::BLUE) + "敗");
    }
}

void BattleResultUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    BattleScene::I()->Leave();
}

}  // namespace game::Management
