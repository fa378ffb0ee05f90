/*
 * Fills one row of the rankings with a player's team, level, results and rank. SetParam only
 * stores the path of the picture, and LasyLoadTexture, called later, loads it.
 */
#include "game/pennant/ranking/Pennant_RankingPlayer.h"

#include "game/app/UtilSystem.h"
#include "game/ui/rankings/RankMark.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(Pennant_RankingPlayer)

void Pennant_RankingPlayer::SetParam(const PennantRankingData::RankingUserData& cRankingUser,
                                     bool bPlayer) {
    // Rows are reused for other players, so every field is set each time, also the mark of the
    // player's own row.
    const auto& user = cRankingUser.userSummary;
    const auto& rank = cRankingUser.rankInfo;
    m_imageUrl = cRankingUser.leaderThumbPath;
    m_bPlayer = bPlayer;
    ShowRowPicture(m_Thumbnail, "");
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, user.team);
    m_TeamName->SetText(user.name);
    m_Level->SetText(fmt::format("Lv.{}", user.lv));
    m_WinLoseLabel->SetText(fmt::format("{}勝 {}敗", rank.winCount, rank.loseCount));
    m_RacePointLabel->SetText(std::to_string(rank.point));
    m_PlayerFlash->SetActive(bPlayer);
    RankMark::Show(rank.rank, *m_Ranker_Logo, *m_Ranker_Obi, *m_Ranking);
}

void Pennant_RankingPlayer::LasyLoadTexture() {
    // Uses the path from the latest SetParam, which must therefore come first.
    ShowRowPicture(m_Thumbnail, m_imageUrl);
}

}  // namespace game
