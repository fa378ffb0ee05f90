/*
 * Fills one row of a ranking with a member's picture, rank and score, and keeps his id so that a
 * click can open his page.
 */
#include "game/league/rankings/LeagueRankerListUI.h"

#include "game/app/UtilSystem.h"
#include "game/league/LeagueWidgets.h"

namespace game {

COMPONENT(LeagueRankerListUI)

void LeagueRankerListUI::Setup(const League::RankingCreateRankingInfo& ranker,
                               const League::RankingCreateInfo& ranking) {
    const League::RankingLook& look = ranking.Look();
    // Without a score the rank counts as 0, whatever rank the data holds, and the text shows "--".
    const int rank = ranker.Count() != 0 ? ranker.Rank() : 0;
    m_UserId = ranker.UserID();
    LeagueWidgets::ShowPicture(m_Thumbnail, ranker.LearderURL());
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, ranker.TeamID());
    m_RankSprite->SetSprite(fmt::format("no{}", rank));
    // Ranks 1 to 3 show a sprite, and so does 0 with "no0"; from rank 4 on only the text remains.
    m_RankSprite->Owner().SetActive(rank < 4);
    m_Rank->SetText(fmt::format("順位:[AC9634]{}位[-]", rank == 0 ? "--" : std::to_string(rank)));
    m_UserName->SetText(ranker.Name());
    m_Score->SetText(fmt::format("{}:[AC9634]{}[-]{}", look.score, ranker.Count(), look.unit));
    m_Own->SetActive(LeagueWidgets::IsPlayer(m_UserId));
}

void LeagueRankerListUI::OnClickUserThunbnailButton() const {
    LeagueWidgets::OpenMember(m_UserId, "LEAGUE_TOP_PAST_RANKING");
}

}  // namespace game
