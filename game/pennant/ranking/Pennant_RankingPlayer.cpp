#include "game/pennant/ranking/Pennant_RankingPlayer.h"

#include "game/app/UtilSystem.h"
#include "game/ui/rankings/RankMark.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(Pennant_RankingPlayer)

void Pennant_RankingPlayer::SetParam(const PennantRankingData::RankingUserData& cRankingUser,
                                     int64_t playerUID) {
    const auto& user = cRankingUser.userSummary;
    const auto& rank = cRankingUser.rankInfo;
    SetParam(user.team, user.name, user.lv, rank.rank, rank.point, rank.winCount, rank.loseCount,
             cRankingUser.leaderThumbPath, user.id == playerUID, true);
}

void Pennant_RankingPlayer::SetParam(int nTeamId, const std::string& strTeamName, int nLv,
                                     int nRank, int nPoint, int nWin, int nLose,
                                     const std::string& strImgUrl, bool bPlayer,
                                     bool textureDelay) {
    m_imageUrl = strImgUrl;
    m_bPlayer = bPlayer;
    ShowRowPicture(m_Thumbnail, textureDelay ? "" : m_imageUrl);
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, nTeamId);
    m_TeamName->SetText(strTeamName);
    m_Level->SetText(fmt::format("Lv.{}", nLv));
    m_WinLoseLabel->SetText(fmt::format("{}勝 {}敗", nWin, nLose));
    m_RacePointLabel->SetText(std::to_string(nPoint));
    m_PlayerFlash->SetActive(bPlayer);
    RankMark::Show(nRank, *m_Ranker_Logo, *m_Ranker_Obi, *m_Ranking);
}

void Pennant_RankingPlayer::LasyLoadTexture() {
    ShowRowPicture(m_Thumbnail, m_imageUrl);
}

}  // namespace game
