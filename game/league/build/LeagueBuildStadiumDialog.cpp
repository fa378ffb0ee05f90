/*
 * Sets the league's present stadium against the next one and shows what would be gained, the price
 * and the conditions not yet met. Show fills the labels before it opens the dialog. A click on the
 * button closes it and, for the leader, starts the request on the build tab that Open has stored.
 */
#include "game/league/build/LeagueBuildStadiumDialog.h"

#include "game/league/LeagueWidgets.h"
#include "game/league/build/LeagueMainViewBuildUI.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(LeagueBuildStadiumDialog)

using namespace League;

void LeagueBuildStadiumDialog::Show(LeagueMainViewBuildUI& buildUI) {
    Setup();
    Open(buildUI);
}

void LeagueBuildStadiumDialog::Setup() {
    const TopData& top = LeagueData::Top();
    const GuildInfo& guild = top.guildInfo;
    const StadiumMaster* now = top.GetStadiumMaster(guild.StadiumID());
    const StadiumMaster* next = top.NextStadium();
    if (!now || !next) return;
    const bool hasMoney = guild.Money() >= next->Price();
    const bool hasLevel = guild.Level() >= next->NextLevel();
    // This flag decides about the lock, the grey picture and the button. hasMoney and hasLevel are
    // worked out here for the colours and the reasons alone.
    const bool canBuild = next->isBuildNext();
    const bool isLeader = top.userInfo.IsLeader();

    m_Stadium->SetSprite(LeagueMainViewBuildUI::StadiumSprite(next->ID()));
    m_Stadium->SetGreyed(!canBuild);
    m_Name->SetText(next->Name());
    // With 3 places now and 4 next this reads "3 枠→[99cc00]4 枠[-]"; the tags colour the new value.
    m_Facility->SetText(
        fmt::format("{} 枠→[99cc00]{} 枠[-]", now->MaxFacilityCount(), next->MaxFacilityCount()));
    m_Member->SetText(
        fmt::format("{} 人→[99cc00]{}人[-]", now->MaxMemberCount(), next->MaxMemberCount()));
    m_SubLeader->SetText(
        fmt::format("{} 人→[99cc00]{}人[-]", now->MaxSubLeaderCount(), next->MaxSubLeaderCount()));
    m_SubLeader->SetColour(LeagueWidgets::HasEnough(hasLevel));
    m_Money->SetText(LeagueText::Money(guild.Money()));
    m_Money->SetColour(LeagueWidgets::HasEnough(hasMoney));
    m_Cost->SetText(LeagueText::Money(next->Price()));
    m_Lock->SetActive(!canBuild);
    m_BuildButton->SetActive(canBuild && isLeader);
    // Each unmet condition adds its own line, so several can stand together, and the text is empty
    // when all are met.
    m_Reason->SetText(std::string(hasMoney ? "" : "リーグ資金が足りません\n") +
                      (hasLevel ? "" : "リーグLv を満たしておりません\n") +
                      (isLeader ? "" : "代表以外は建設できません\n"));
}

void LeagueBuildStadiumDialog::OnClickMisc(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Close(NONE);
    if (CheckLeader("スタジアム建設", "代表のみ建設可能です")) {
        m_BuildUI->Change(LeagueUtil::DBRequsetLeagueBuildStadium());
    }
}

}  // namespace game
