/*
 * Drives the lists in which leaders manage members, applicants and scouted players. Show fetches
 * the records, Setup picks those that IsListed accepts, and ShowMembers fills the rows. A row's
 * routine does the action and then calls back: m_isChanged is set, and OnChanged decides what the
 * player sees next. The flag lives until the next ShowMembers, so a Setup has to ask IsChanged
 * before that.
 */
#include "game/league/members/LeagueManagementUI.h"

#include <algorithm>

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/league/LeagueDetailScene.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/members/LeagueMemberRow.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(LeagueManagementUserListUI)
COMPONENT(LeagueManagementSubLeaderUI)
COMPONENT(LeagueAuthorityTransferUI)
COMPONENT(LeagueManagementScoutUI)

using namespace League;

namespace {

bool IsPlainOrSubLeader(const MemberInfo& member) {
    return member.MemberType() == MemberType::MEMBER ||
           member.MemberType() == MemberType::SUB_LEADER;
}

}  // namespace

void LeagueManagementUI::Show() {
    LeagueView::Show();
    StartRoutine(ShowList());
}

Routine LeagueManagementUI::ShowList() {
    co_await Fetch();
    Setup();
}

Routine LeagueManagementUI::Fetch() {
    m_hasMembers = false;  // another view may have asked for others
    ServerAnswer members = LeagueUtil::DBRequestLeagueMemberList(Mode(), 0);
    // Without the new list, the records still know what the player has done.
    if (m_isChanged) members.OrElse([this] { Setup(); });
    co_await members;
    // Reached only when the answer was good; OpenTab depends on this to know whether to ask again.
    m_hasMembers = true;
}

std::vector<MemberInfo> LeagueManagementUI::LeagueMembers() const {
    std::vector<MemberInfo> members = LeagueData::Top().memberInfoList;
    // The copy is thinned out, not the shared records, which the other tab still needs in full.
    std::erase_if(members, [this](const MemberInfo& member) { return !IsListed(member); });
    return members;
}

void LeagueManagementUI::ShowMembers(const std::vector<MemberInfo>& members) {
    const auto fill = [](Node& row, const MemberInfo& member, size_t number) {
        row.Get<LeagueManagedRow>()->Init(member, number);
    };
    // Reads and clears the flag in one go: the redraw after a change uses Update and keeps the
    // place, the one after that uses Show.
    std::exchange(m_isChanged, false) ? m_List->Update(members, fill) : m_List->Show(members, fill);
}

void LeagueManagementUI::OnClickSelect(const Ref<Node>& obj, int) {
    GuiSoundHelper::PlayOKSound();
    const auto row = obj->GetAbove<LeagueManagedRow>();
    const std::string_view action = LeagueWidgets::ActionOf(*obj);
    if (action == "Select_Thumbnail") return row->OpenProfile(Situation(row->Info()));
    const auto changed = [this] {
        // Must come before OnChanged, which may redraw at once and then reads the flag.
        m_isChanged = true;
        OnChanged();
    };
    StartRoutine(row->OnClick(action, changed));
}

void LeagueManagementUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    SceneOf<LeagueDetailScene>()->BackToSettingDialog();
}

// Members and those who want to be

void LeagueManagementUserListUI::Setup() {
    const SceneType scene = SceneManager::I()->sceneType();
    // After a change the player stays on the same tab; otherwise the scene type picks it.
    ShowTab(IsChanged() ? m_IsPending : scene == SceneType::LEAGUE_TOP_JOIN_REQUEST_MEMBER);
}

void LeagueManagementUserListUI::OnChanged() {
    // Applicants are redrawn from the records alone; members are fetched again through Show.
    m_IsPending ? ShowTab(true) : Show();
}

void LeagueManagementUserListUI::ShowTab(bool isPending) {
    // IsListed reads m_IsPending, so it has to be set before LeagueMembers filters.
    m_IsPending = isPending;
    m_Tab01->SetSprite(isPending ? "btn_member02" : "btn_member01");
    m_Tab02->SetSprite(isPending ? "btn_approval01" : "btn_approval02");
    for (const auto& tab : {m_Tab01, m_Tab02}) tab->SizeToSprite();
    std::vector<MemberInfo> members = LeagueMembers();
    std::ranges::stable_sort(members, std::greater<>(), &MemberInfo::ud);
    ShowMembers(members);
}

bool LeagueManagementUserListUI::IsListed(const MemberInfo& member) const {
    return (member.MemberType() == MemberType::PENDING) == m_IsPending;
}

std::string_view LeagueManagementUserListUI::Situation(const MemberInfo& member) const {
    return member.MemberType() == MemberType::PENDING ? "LEAGUE_TOP_JOIN_REQUEST_MEMBER"
                                                      : "LEAGUE_TOP_MEMBER_MANAGEMENT";
}

void LeagueManagementUserListUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(OpenTab(obj->Name() == "Tab02"));
}

Routine LeagueManagementUserListUI::OpenTab(bool isPending) {
    // Both tabs come from one list, so changing tabs needs no request unless that list is not
    // there.
    if (!HasMembers()) co_await Fetch();
    ShowTab(isPending);
}

// Sub-leaders, a new leader, those who were asked to join

bool LeagueManagementSubLeaderUI::IsListed(const MemberInfo& member) const {
    return IsPlainOrSubLeader(member);
}

bool LeagueAuthorityTransferUI::IsListed(const MemberInfo& member) const {
    return IsPlainOrSubLeader(member);
}

void LeagueAuthorityTransferUI::OnChanged() {
    SceneOf<LeagueDetailScene>()->ChangeMainView(LeagueDetailScene::MAIN_VIEW::MAIN);
}

bool LeagueManagementScoutUI::IsListed(const MemberInfo& member) const {
    // Mode asks for scouted members here; the player's own record is dropped from what comes.
    return !LeagueWidgets::IsPlayer(member.ID());
}

}  // namespace game
