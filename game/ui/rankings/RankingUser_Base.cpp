/*
 * Fills one row of a ranking. A summary or single values are first made into a RankingLine, and
 * the Setup that takes such a line is the one that sets the widgets. A new way to fill a row
 * therefore only has to build a line.
 */
#include "game/ui/rankings/RankingUser_Base.h"

#include "game/app/UtilSystem.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(RankingUser_Base)

RankingLine RankingUser_Base::LineOf(const CommonData::RankingSummaryData& data) {
    // The user and the ranking may each be missing; defaults take their place, so the row still
    // has texts to show.
    const auto user = data.user ? *data.user : CommonData::UserSummary();
    const auto ranking = data.ranking ? *data.ranking : CommonData::RankingData();
    // Without a ranking the rank is 0, for which RankMark shows neither medal nor text.
    return {.picture = user.leader ? user.leader->GetThumbnailUrl() : "",
            .team = user.teamId,
            .name = user.name,
            .level = fmt::format("Lv.{}", user.level),
            .point = fmt::format("{}pt", ranking.point),
            .rank = data.ranking ? ranking.rank : 0};
}

void RankingUser_Base::Setup(const CommonData::RankingSummaryData& data, bool isMe) {
    RankingLine line = LineOf(data);
    // LineOf cannot tell whose line it is and leaves isMe false.
    line.isMe = isMe;
    Setup(line);
}

void RankingUser_Base::Setup(const std::string& strThumnail, int teamId,
                             const std::string& userName, int userLevel, int64_t point, int rank,
                             bool isMe) {
    // Level 12 with 3400 points becomes "Lv.12" and "3400pt", the same forms as in LineOf.
    Setup({.picture = strThumnail,
           .team = teamId,
           .name = userName,
           .level = fmt::format("Lv.{}", userLevel),
           .point = fmt::format("{}pt", point),
           .rank = rank,
           .isMe = isMe});
}

void RankingUser_Base::Setup(const RankingLine& line) {
    m_isMe = line.isMe;
    ShowRowPicture(m_Thumbnail, line.picture);
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, line.team);
    m_UserName->SetText(line.name);
    m_Lv->SetText(line.level);
    m_Point->SetText(line.point);
    // Set both ways, so that a row used before for the player loses the mark.
    m_SelectRank->Owner().SetActive(line.isMe);
    SetRank(line.rank);
}

void RankingUser_Base::SetRank(int64_t nRank) {
    RankMark::Show(nRank, *m_RankIcon, *m_TopThreeSprite, *m_RankText);
}

void RankingUser_Base::ReleaseThumbnail() {
    UtilSystem::ReleaseTexture(m_Thumbnail, true);
}

}  // namespace game
