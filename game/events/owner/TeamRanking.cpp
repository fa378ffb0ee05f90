/*
 * Fills the rows of the club rankings. The base row sets rank, logo, name and background; the
 * league row calls it first with the large size, then adds wins, losses, win rate and the distance
 * to the first club.
 */
#include "game/events/owner/TeamRanking.h"

#include "game/data/UtilCommonString.h"
#include "game/events/owner/data/ManagementUtil.h"

namespace game::Management {

COMPONENT(Management::TeamRanking)
COMPONENT(Management::LeagueRankingListItem)

void TeamRanking::Setup(int rank, const TeamScoreData& score, bool isMe, const char* size) {
    m_Rank->SetSprite(fmt::format("Rank{}", rank));
    m_TeamLogo->SetSprite(ManagementUtil::ClubSprite("TeamLogo", score.teamId));
    m_TeamName->SetText(UtilCommonString::GetTeamShortName(score.teamId));
    m_Background->SetSprite(fmt::format("Base_Rank{}{}", isMe ? "Me" : "", size));
}

void LeagueRankingListItem::Setup(int rank, const TeamScoreData& score, const TeamScoreData& first,
                                  bool isMe) {
    TeamRanking::Setup(rank, score, isMe, "_L");
    m_WinCount->SetText(std::to_string(score.win));
    m_LoseCount->SetText(std::to_string(score.loss));
    m_WinRate->SetText(CalcWinRateToString(score));
    m_GameCountDiff->SetText(rank == 1 ? "-" : CalcGameCountDiff(first, score));
}

std::string LeagueRankingListItem::CalcWinRateToString(const TeamScoreData& score) {
    const float rate = score.WinRate();
    // Rates below 1 lose their leading zero: 0.625 becomes ".625", while a full 1 becomes "1.00".
    return rate < 1 ? fmt::format("{:.3f}", rate).substr(1) : fmt::format("{:.2f}", rate);
}

std::string LeagueRankingListItem::CalcGameCountDiff(const TeamScoreData& first,
                                                     const TeamScoreData& target) {
    // Games behind are half the difference of the win surpluses: 10 to 4 against 7 to 6 gives 6 -
    // 1 = 5, shown as "2.5".
    const int behind = (first.win - first.loss) - (target.win - target.loss);
    return fmt::format("{:.1f}", 0.5 * behind);
}

}  // namespace game::Management
