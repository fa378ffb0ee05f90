/*
 * Turns the summaries of ranked players into lines for ShowLines. Show stores all its arguments
 * before it calls Setup, which works from the fields alone.
 */
#include "game/ui/rankings/RankingUserScroll.h"

namespace game {

COMPONENT(RankingUserScroll)

void RankingUserScroll::Show(int userRank, const std::string& time,
                             std::vector<CommonData::RankingSummaryData> lstSummary,
                             bool isCentering, bool IsJoinLeague) {
    m_UserRank = userRank;
    m_TimeData = time;
    m_RankingList = std::move(lstSummary);
    m_IsCentering = isCentering;
    m_IsJoinLeague = IsJoinLeague;
    Setup();
}

void RankingUserScroll::Setup() {
    std::vector<RankingLine> lines;
    for (const auto& summary : m_RankingList) {
        RankingLine& line = lines.emplace_back(RankingUser_Base::LineOf(summary));
        // The own row is known by its rank, not by a player's id.
        line.isMe = line.rank == m_UserRank;
    }
    Look look{.isCentering = m_IsCentering};
    // Replaces the general text of Look, and is seen only when the list is empty.
    if (!m_IsJoinLeague) look.whenEmpty = "リーグに所属していません";
    ShowLines(m_TimeData, look, lines);
}

}  // namespace game
