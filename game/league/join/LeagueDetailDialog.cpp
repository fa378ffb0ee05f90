/*
 * Shows the public details of one league, found by its id. Show empties the fields and opens the
 * dialog, and a routine fills them once the reply is there. The reply is read from
 * LeagueData::detailData, which is shared and not owned by the dialog. Only the leader's id is
 * kept, for the button that opens his profile page.
 */
#include "game/league/join/LeagueDetailDialog.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/data/NumberText.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueDetailDialog)

using namespace League;

void LeagueDetailDialog::Show(int id, CloseCallback closeCallback) {
    Clear();
    Open(std::move(closeCallback));
    // Ends a routine still waiting for an earlier league. If league 5 is asked for and then league
    // 8, the routine for 5 would otherwise fill the dialog as well.
    StopRoutines("Fill");
    StartRoutine(Fill(id), "Fill");
}

Routine LeagueDetailDialog::Fill(int id) {
    co_await LeagueUtil::DBRequsetLeagueDetail(id);
    Setup();
}

/// It may have shown another league before.
void LeagueDetailDialog::Clear() {
    m_LeaderId.clear();
    LeagueWidgets::ShowPicture(m_Thumbnail, "");
    for (const auto& label :
         {m_leagueName, m_MemberCount, m_RecruitCondition, m_LeagueType, m_LearderName,
          m_TotalPoint, m_TotalRank, m_WeeklyPoint, m_WeeklyRank, m_LeagueIntroduction}) {
        label->SetText("");
    }
    // Hides the whole slot, not only its icon; ShowFacilities switches on those that the reply has
    // something for.
    for (const facilityData& slot : m_FacilityDatas) slot.icon->Owner().Parent()->SetActive(false);
    // Stays off until Setup knows who the leader is.
    ShowEnabled(*m_ProfileButton, false);
}

// Needs detailData to be there, so it runs only after the request in Fill.
void LeagueDetailDialog::Setup() {
    const GuildInfo& guild = LeagueData::detailData->guildInfo;
    const BattleInfo& battle = LeagueData::detailData->battleInfo;
    m_LeaderId = guild.LeaderUserID();
    LeagueWidgets::ShowPicture(m_Thumbnail, guild.EmblemURL());
    m_leagueName->SetText(fmt::format("{}　Lv.{}", guild.Name(), guild.Level()));
    m_MemberCount->SetText(
        fmt::format("[76AA07]{}[-]/{} 人", guild.MemberCount(), guild.MaxMemberCount()));
    m_RecruitCondition->SetText(fmt::format("レベル [76AA07]{}[-]以上", guild.Condition()));
    m_LeagueType->SetText(fmt::format("[76AA07]{}[-]", guild.LeagueTypeName()));
    m_LearderName->SetText("リーグ代表：" + guild.LeaderName());
    m_TotalPoint->SetText(NumberText::Grouped(battle.TotalPoint()));
    m_TotalRank->SetText(NumberText::Grouped(battle.TotalRank()));
    m_WeeklyPoint->SetText(NumberText::Grouped(battle.WeeklyPoint()));
    m_WeeklyRank->SetText(NumberText::Grouped(battle.WeeklyRank()));
    m_LeagueIntroduction->SetText(guild.Introduction());
    m_IntroScroll->ResetPosition();
    ShowFacilities();
    // Players don't get the button for their own profile.
    ShowEnabled(*m_ProfileButton, !LeagueWidgets::IsPlayer(m_LeaderId));
}

void LeagueDetailDialog::ShowFacilities() {
    const LeagueDetailData& detail = *LeagueData::detailData;
    // Ends with the shorter list. With 5 slots and 3 facilities the last 2 slots stay hidden, as
    // Clear left them; facilities beyond the slots aren't shown.
    for (size_t i = 0; i < m_FacilityDatas.size() && i < detail.facilityInfo.size(); ++i) {
        const facilityData& slot = m_FacilityDatas[i];
        const FacilityInfo& facility = detail.facilityInfo[i];
        // Rank 0 stands for not built: the icon's name then lacks the final A and the correction
        // is a dash. The dash also shows for a built facility if no master is found for its rank
        // and type.
        const bool isBuilt = facility.Rank() != 0;
        const std::string_view name = LookOf(facility.Type()).sprite;
        const FacilityMaster* level = detail.GetFacilityMaster(facility.Rank(), facility.Type());
        slot.icon->SetSprite(fmt::format("icon_{}{}", name, isBuilt ? "A" : ""));
        slot.text->SetSprite(fmt::format("txt_{}", name));
        slot.Correction->SetText(
            isBuilt && level ? "[75A611FF]" + LeagueText::Percent(level->Correction()) + "[-]"
                             : "-");
        slot.icon->Owner().Parent()->SetActive(true);
    }
}

void LeagueDetailDialog::OnClickMisc(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    // Tested here too, whatever the button looks like: before the reply the id is empty, and the
    // address would lack it.
    if (m_LeaderId.empty() || LeagueWidgets::IsPlayer(m_LeaderId)) return;
    // Coming from the league search, the address gets two more parameters that name the community
    // page.
    const bool isFromCommunity =
        SceneManager::I()->sceneType() == SceneType::LEAGUE_TOP_LEAGUE_SEARCH;
    OpenPage("/guild2/status?otherId=" + m_LeaderId +
             (isFromCommunity ? "&sn=CommunityTop&si=COMMUNITY_TOP_RECRUIT" : ""));
}

}  // namespace game
