/*
 * Fills two dialogs from the data of the raid's top screen: one for the last attack, one for the
 * time while points are being totaled. Show writes the labels, starts the opening animation and
 * hands over the callback. A click stores the choice in m_nSelectNo before it starts the closing
 * animation, so the choice is settled when the dialog goes.
 */
#include "game/events/raid/RaidNoticeDialogs.h"

#include "game/app/UtilSystem.h"
#include "game/data/NumberText.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(RaidTopArchPointGetDialog)
COMPONENT(RaidTopTotalingDialog)
COMPONENT(RaidResultDialog)
COMPONENT(RaidSpecialIncentiveDialog)

// The last attack

std::string RaidTopArchPointGetDialog::BonusText(const Raid::RaidTopData& data) {
    std::string text;
    const auto add = [&text](const char* name, float percent) {
        // A bonus of 0 gets no line, and the line break is put before a line only if text is there
        // already. With 10, 0 and 5 percent the text has two lines, for the first and the third
        // bonus.
        if (percent <= 0) return;
        if (!text.empty()) text += "\n";
        text += name + NumberText::Write(percent) + "%";
    };
    add("連撃ボーナス", data.attackCountBonus);
    add("特別効果ボーナス", data.memberBonus);
    add("同盟ボーナス", data.leagueComboBonus);
    return text;
}

void RaidTopArchPointGetDialog::Show(const Raid::RaidTopData& data, CloseCallback callback) {
    m_ArchPointLabel->SetText(fmt::format("{}pt", data.lastAttack));
    m_RankingLabel->SetText(fmt::format("{}位", data.userBossRanking));
    m_BonusPointLabel->SetText(BonusText(data));
    PlayInAnimation(nullptr);
    SetCloseCallback(std::move(callback));
}

void RaidTopArchPointGetDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "RankingButton") m_nSelectNo = SELECT_RANKING;
    PlayOutAnimation(nullptr);
}

void RaidTopArchPointGetDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = SELECT_CLOSE;
    PlayOutAnimation(nullptr);
}

// The totaling

void RaidTopTotalingDialog::Show(const Raid::RaidTopData& data, CloseCallback callback) {
    const Raid::Boss& boss = data.boss;
    m_Boss->Show(boss);
    // Must follow Show, so that this text is the one that stays: the maximum is told, what is left
    // is not.
    m_Boss->SetHpText(fmt::format("??? /{}", boss.maxHp));
    UtilSystem::SetMiniTeamIcom(m_UserTeamIcon, data.user.team);
    m_UserTeamName->SetText(data.user.name);
    m_ArchPoint->SetText(fmt::format("{}pt", data.userBossAttack));
    m_PersonalRanking->SetText("???位");
    ShowRowPicture(m_EnemyTexture, boss.imgPathNoFrame);
    PlayInAnimation(nullptr);
    SetCloseCallback(std::move(callback));
}

void RaidTopTotalingDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = SELECT_CLOSE;
    PlayOutAnimation(nullptr);
}

}  // namespace game
