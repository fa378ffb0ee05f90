#include "game/ui/rankings/RankingUser_Base.h"

#include "game/app/UtilSystem.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(RankingUser_Base)

void RankingUser_Base::Setup(const CommonData::RankingSummaryData& data, bool isMe) {
    const auto user = data.user ? *data.user : CommonData::UserSummary();
    const auto ranking = data.ranking ? *data.ranking : CommonData::RankingData();
    Setup(user.leader ? user.leader->GetThumbnailUrl() : "", user.teamId, user.name, user.level,
          ranking.point, ranking.rank, isMe);
}

void RankingUser_Base::Setup(const std::string& strThumnail, int teamId,
                             const std::string& userName, int userLevel, int64_t point, int rank,
                             bool isMe) {
    m_isMe = isMe;
    ShowRowPicture(m_Thumbnail, strThumnail);
    m_TeamLogo->SetEnabled(true);
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, teamId);
    m_UserName->SetText(userName);
    m_Lv->SetText(fmt::format("Lv.{}", userLevel));
    m_Point->SetText(fmt::format("{}pt", point));
    m_SelectRank->Owner().SetActive(isMe);
    SetRank(rank);
}

void RankingUser_Base::SetRank(int nRank) {
    RankMark::Show(nRank, *m_RankIcon, *m_TopThreeSprite, *m_RankText);
}

void RankingUser_Base::ReleaseThumbnail() {
    UtilSystem::ReleaseTexture(m_Thumbnail, true);
}

}  // namespace game
