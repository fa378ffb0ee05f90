/*
 * Writes one row of server data into the widgets of a list entry, for league members and for
 * rankings. Each Setup sets all the widgets of its entry, and the mark of the player's own row
 * both ways, so an entry that is filled again keeps nothing of its former row.
 */
#include "game/events/challengeworld/EventWorldRows.h"

#include "game/app/UtilSystem.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

using namespace EventWorld;

COMPONENT(EventWorldLeagueList)
COMPONENT(EventWorldRankingList)

void EventWorldLeagueList::Setup(const LeagueList& row) {
    ShowRowPicture(m_Thumbnail, row.ThumbnailUrl());
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, row.user.team);
    m_Name->SetText(row.GetPrefAndName());
    m_Level->SetText(fmt::format("Lv.{}", row.user.lv));
    m_Best->SetText(row.maxStage);
    m_Ticket->SetText(fmt::format("{}枚", row.userTobboTicketTotal));
    m_MyTeam->SetActive(row.IsMy);
}

// Both rankings share this layout and differ in m_Value1 alone: the time text lastAt for the
// one-time ranking, the best stage for the total one.
void EventWorldRankingList::Setup(const RankingData& row, bool oneTime) {
    ShowRowPicture(m_Thumbnail, row.ThumbnailUrl());
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, row.user.team);
    m_Name->SetText(row.GetPrefAndName());
    m_Level->SetText(fmt::format("Lv.{}", row.user.lv));
    m_Value1->SetText(oneTime ? row.lastAt : row.maxStage);
    m_Value2->SetText(fmt::format("{}枚", row.count));
    m_Rank->SetRank(row.rank);
    m_MyTeam->SetActive(row.IsMy);
}

}  // namespace game
