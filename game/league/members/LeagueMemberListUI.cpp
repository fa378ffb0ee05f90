/*
 * Ranks the league's members by what they have given. ShowMembers asks the server and keeps a copy
 * without applicants in m_DataList; ShowBy sorts that copy by the chosen field and fills the rows.
 * The field travels as a member pointer, so one path serves both tabs. Changing tabs sorts again
 * without a request, as long as the copy is not empty.
 */
#include "game/league/members/LeagueMemberListUI.h"

#include <algorithm>

#include "game/league/LeagueMainScene.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/members/LeagueMemberRow.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueMemberListUI)

using namespace League;

void LeagueMemberListUI::Show() {
    LeagueView::Show();
    StartRoutine(ShowMembers(&MemberInfo::ex));
}

Routine LeagueMemberListUI::ShowMembers(int64_t MemberInfo::*contribution) {
    co_await LeagueUtil::DBRequestLeagueMemberList(GetMemberListMode::MEMBER_AND_REQUEST_MEMBER, 0);
    m_DataList = LeagueData::Top().memberInfoList;
    // The mode brings applicants along, and they are not to be ranked.
    std::erase_if(m_DataList, [](const MemberInfo& member) {
        return member.MemberType() == MemberType::PENDING;
    });
    ShowBy(contribution);
}

/// Who has given the same stays in the order of the other tab.
void LeagueMemberListUI::ShowBy(int64_t MemberInfo::*contribution) {
    const bool isExperience = contribution == &MemberInfo::ex;
    m_Tab01->SetSprite(isExperience ? "btn_exp01" : "btn_exp02");
    m_Tab02->SetSprite(isExperience ? "btn_money02" : "btn_money01");
    for (const auto& tab : {m_Tab01, m_Tab02}) tab->SizeToSprite();
    // With ex 500 and 300 and mn 100 for both, the money tab keeps the 500 first if the list was
    // last sorted by ex.
    std::ranges::stable_sort(m_DataList, std::greater<>(), contribution);
    m_List->Show(m_DataList, [](Node& row, const MemberInfo& member, size_t number) {
        // The place after sorting becomes the rank in the row, so equal amounts still get
        // different ranks.
        row.Get<LeagueUserListUI>()->Init(member, number);
    });
}

void LeagueMemberListUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const bool isExperience = obj->Name() == "Tab01";
    // Every button but the two tabs leads to the friend page.
    if (!isExperience && obj->Name() != "Tab02") {
        return OpenPage("/friend/list?tab=guildmember");
    }
    const auto contribution = isExperience ? &MemberInfo::ex : &MemberInfo::mn;
    if (m_DataList.empty()) {  // the request has failed
        StartRoutine(ShowMembers(contribution));
    } else {
        ShowBy(contribution);
    }
}

void LeagueMemberListUI::OnClickSelect(const Ref<Node>& obj, int) {
    GuiSoundHelper::PlayOKSound();
    obj->GetAbove<LeagueUserListUI>()->OnClickIconButton();
}

void LeagueMemberListUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    SceneOf<LeagueMainScene>()->ChangeMainView(LeagueMainScene::MAIN_VIEW::MAIN);
}

}  // namespace game
