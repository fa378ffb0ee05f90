/*
 * Fills the raid's small views from the values handed to them. A boss view draws its health
 * through ShowHp, which screens can also call alone. Both ways to show a player end in ShowTexts,
 * but the picture is set just for a PlayerData.
 */
#include "game/events/raid/RaidWidgets.h"

#include "engine/core/Text.h"
#include "game/app/FrameSteps.h"
#include "game/app/UtilSystem.h"
#include "game/ui/rankings/RankMark.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(RaidBossView)
COMPONENT(RaidPlayerRow)
COMPONENT(RaidCircleRotationUI)

// The boss

void RaidBossView::Show(const Raid::Boss& boss) {
    // A boss without a character gets the icon of team 0.
    UtilSystem::SetMiniTeamIcom(m_Team, boss.chara ? boss.chara->Team() : 0);
    m_Name->SetText(boss.Name());
    m_Count->SetText(Replace(m_CountText, "{0}", std::to_string(boss.count)));
    UtilRaid::SetUpStar(*m_StarParent, m_Star, *m_StarRushParent, m_StarRushStar, boss.rank,
                        boss.m_BossRarityRank);
    ShowHp(boss, boss.currentHp);
}

// Gauge and text both follow `hp`, not boss.currentHp, so a caller can show another value than the
// current one.
void RaidBossView::ShowHp(const Raid::Boss& boss, int64_t hp) {
    m_Gauge->SetFill(boss.Life(hp));
    m_Hp->SetText(fmt::format("{}/{}", hp, boss.maxHp));
}

// A player

void RaidPlayerRow::Show(const Raid::PlayerData* player, int64_t point, int ranking) {
    Owner().SetActive(player);
    if (!player) return;
    ShowPlayer(*player, point);
    // The ranking label is optional, as a row may have no place for it.
    if (m_Ranking) m_Ranking->SetText(RankMark::PlaceOf(ranking));
}

void RaidPlayerRow::Show(const CommonData::User& user, int64_t point, int ranking) {
    ShowTexts(user.team, user.name, user.lv, point);
    if (m_Ranking) m_Ranking->SetText(RankMark::PlaceOf(ranking));
}

void RaidPlayerRow::ShowPlayer(const Raid::PlayerData& player, int64_t point) {
    if (m_Thumbnail) ShowRowPicture(m_Thumbnail, player.GetThumbnailUrl());
    ShowTexts(player.team, player.name, player.lv, point);
}

void RaidPlayerRow::ShowTexts(int team, const std::string& name, int level, int64_t point) {
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, team);
    m_UserName->SetText(name);
    m_Lv->SetText(level > 0 ? fmt::format("Lv.{}", level) : "");
    m_Point->SetText(fmt::format("{}pt", point));
}

// Waiting

void RaidCircleRotationUI::OnFrame() {
    constexpr int framesForATurn = 100, framesForAStep = 10, degrees = 36;
    // Ten steps of 36 degrees make a full turn, so the counter can wrap at 100 without a jump.
    // Frame 37 is step 3, which is 108 degrees.
    const int step = m_frame / framesForAStep;
    m_frame = (m_frame + FrameSteps()) % framesForATurn;
    Owner().SetLocalRotation(FromEuler({0, 0, static_cast<float>(degrees * step)}));
}

}  // namespace game
