/*
 * Fills the rows of the member lists and carries out their buttons. Init keeps the member and its
 * place, draws what the rows share, and ends with Setup for the parts of each kind. The OnClick
 * routines check what they must, ask the player, wait for the server and then reload. Ids needed
 * after a wait are copied first, because Init can put another member into the row meanwhile.
 */
#include "game/league/members/LeagueMemberRow.h"

#include "game/app/UtilSystem.h"
#include "game/data/NumberText.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueUserListUI)
COMPONENT(LeagueMemberManagementUI)
COMPONENT(LeagueSubLeaderManagamentUI)
COMPONENT(LeagueAuthorityTransferListUI)
COMPONENT(LeagueManagementScoutListUI)

using namespace League;

void LeagueMemberRow::Init(const MemberInfo& info, size_t number) {
    // Setup and later clicks read these two, so they are set first.
    m_Info = info;
    m_Number = number;
    LeagueWidgets::NumberButtons(Owner(), number);
    LeagueWidgets::ShowPicture(m_Thumbnail, info.LearderURL());
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, info.TeamID());
    m_UserName->SetText(info.Name());
    // A row may come without a role icon.
    if (m_RoleIcon) {
        const bool isLeader = info.MemberType() == MemberType::LEADER;
        // Plain members and applicants have the icon hidden, so the sprite chosen next does not
        // matter for them.
        m_RoleIcon->Owner().SetActive(isLeader || info.MemberType() == MemberType::SUB_LEADER);
        m_RoleIcon->SetSprite(isLeader ? "member_main" : "member_sub");
    }
    m_LastLoginDate->SetText(LeagueText::LastLogin(info.UpdateTime()));
    Setup();
}

void LeagueMemberRow::OpenProfile(std::string_view situation) const {
    LeagueWidgets::OpenMember(m_Info.ID(), situation);
}

void LeagueUserListUI::Setup() {
    // If ac is empty, the tournament prize picture is shown in place of the achievement.
    const bool hasNoAchievements = LeagueData::Top().baseUrlInfo.ac.empty();
    LeagueWidgets::ShowPicture(m_TournamentPrize, hasNoAchievements ? m_Info.TournamentPrizeURL()
                                                                    : m_Info.AchievementURL());
    // Places count from 0, so the first row shows 1位.
    m_Rank->SetText(fmt::format("{}位", m_Number + 1));
    m_TotalLeagueExp->SetText(NumberText::Grouped(m_Info.ContributionExperience()));
    m_TotalLeagueMoney->SetText(NumberText::Grouped(m_Info.ContributionMoney()));
}

// Members and those who want to be

void LeagueMemberManagementUI::Setup() {
    const MemberType type = m_Info.MemberType();
    const bool isPending = type == MemberType::PENDING;
    // An applicant has approval and cancel, a member or sub-leader has expulsion, and the leader
    // none of the three.
    m_ExpulsionButton->SetActive(!isPending && type != MemberType::LEADER);
    m_ApprovalButton->SetActive(isPending);
    m_CancelButton->SetActive(isPending);
}

Routine LeagueMemberManagementUI::OnClick(std::string_view action, Action reload) {
    // This is not a routine itself: action is read at once, before anything waits, so its text
    // need not outlive the call.
    if (action == "Select_ExpulsionButton") return Expel(std::move(reload));
    return AnswerRequest(action == "Select_ApprovalButton", std::move(reload));
}

Routine LeagueMemberManagementUI::AnswerRequest(bool isApproval, Action reload) const {
    const std::string id = m_Info.ID();
    const std::string question = isApproval ? "加入申請を承認してもいいでしょうか"
                                            : m_Info.Name() + " さんからの申請を取り下げますか";
    if (!co_await AskYesNo("加入申請", question)) co_return;
    co_await LeagueUtil::DBRequsetLeagueLeagueJoinRequest(id, isApproval);
    reload();
}

Routine LeagueMemberManagementUI::Expel(Action reload) const {
    constexpr const char* title = "メンバー管理";
    const std::string id = m_Info.ID();
    // A member in a running ranking is refused before the question, and no request is sent.
    if (m_Info.IsRankingJoined()) {
        Tell(title, "現在開催されているランキングに参加中のメンバーは除名できません");
    } else if (co_await AskYesNo(title, m_Info.Name() + "を除名してもいいでしょうか")) {
        co_await LeagueUtil::DBRequsetLeagueMemberExpulsion(id);
        reload();
    }
}

// Sub-leaders

bool LeagueSubLeaderManagamentUI::HasRoom() {
    const GuildInfo& guild = LeagueData::Top().guildInfo;
    return guild.SubLeaderCount() < guild.SubLeaderMaxCount();
}

void LeagueSubLeaderManagamentUI::Setup() {
    const bool isSubLeader = m_Info.MemberType() == MemberType::SUB_LEADER;
    m_AppointmentButton->SetActive(!isSubLeader);
    m_DismissButton->SetActive(isSubLeader);
    // Dismissal is not tied to room, since it adds no sub-leader.
    ShowEnabled(*m_AppointmentButton, HasRoom());
}

Routine LeagueSubLeaderManagamentUI::OnClick(std::string_view action, Action reload) {
    constexpr const char* title = "副代表任命";
    const std::string id = m_Info.ID();
    // The action only views its text, so it is compared before the wait and the result kept.
    const bool isAppointment = action == "Select_Appointment";
    if (isAppointment && !HasRoom()) {
        Tell(title, fmt::format("副代表は{}名までしか設定できません",
                                LeagueData::Top().guildInfo.SubLeaderMaxCount()));
        co_return;
    }
    const char* question =
        isAppointment ? "さんを副代表に任命しますか" : "さんを副代表から解任しますか";
    if (!co_await AskYesNo(title, m_Info.Name() + question)) co_return;
    // Appointment and dismissal both send just the id; nothing in the call says which is meant.
    co_await LeagueUtil::DBRequsetLeagueChangeSubLeader(id).OrElse(reload);
    reload();
}

// A new leader

Routine LeagueAuthorityTransferListUI::OnClick(std::string_view, Action reload) {
    constexpr const char* title = "代表権委譲";
    const std::string id = m_Info.ID();
    const std::string warning =
        m_Info.Name() +
        "さんに代表権を委譲した時点でリーグ代表としての管理機能が全て使用できなく"
        "なりますがよろしいですか\n\n[FF0000]※この操作は取り消しできません";
    // A no to either question ends the routine before anything is sent.
    if (!co_await AskYesNo(title, warning)) co_return;
    if (!co_await AskYesNo(title, "本当によろしいですか")) co_return;
    co_await LeagueUtil::DBRequsetLeagueReaderTransfar(id);
    // In the transfer view this ends in OnChanged, which opens the main view.
    reload();
}

// Those who were asked to join

Routine LeagueManagementScoutListUI::OnClick(std::string_view, Action reload) {
    const std::string id = m_Info.ID();
    if (!co_await AskYesNo("スカウト管理", "スカウト申請を取り下げてもいいでしょうか")) co_return;
    co_await LeagueUtil::DBRequsetLeagueScoutCancel(id);
    // Comes after the wait, so the list is drawn anew once the server has dealt with the
    // withdrawal.
    reload();
}

}  // namespace game
