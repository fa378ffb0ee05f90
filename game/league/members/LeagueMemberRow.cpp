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

namespace {

/// Runs `then` after a yes.
std::function<void(int)> IfYes(std::function<void()> then) {
    return [then = std::move(then)](int choice) {
        if (choice == UtilUIDialogBase::YES) then();
    };
}

}  // namespace

void LeagueMemberRow::Init(const MemberInfo& info, size_t number) {
    m_Info = info;
    m_Number = number;
    LeagueWidgets::NumberButtons(Owner(), number);
    LeagueWidgets::ShowPicture(m_Thumbnail, info.LearderURL());
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, info.TeamID());
    m_UserName->SetText(info.Name());
    if (m_RoleIcon) {
        const bool isLeader = info.MemberType() == MemberType::LEADER;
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
    const bool hasNoAchievements = LeagueData::Top().baseUrlInfo.ac.empty();
    LeagueWidgets::ShowPicture(m_TournamentPrize, hasNoAchievements ? m_Info.TournamentPrizeURL()
                                                                    : m_Info.AchievementURL());
    m_Rank->SetText(fmt::format("{}位", m_Number + 1));
    m_TotalLeagueExp->SetText(NumberText::Grouped(m_Info.ContributionExperience()));
    m_TotalLeagueMoney->SetText(NumberText::Grouped(m_Info.ContributionMoney()));
}

// Members and those who want to be

void LeagueMemberManagementUI::Setup() {
    const MemberType type = m_Info.MemberType();
    const bool isPending = type == MemberType::PENDING;
    m_ExpulsionButton->SetActive(!isPending && type != MemberType::LEADER);
    m_ApprovalButton->SetActive(isPending);
    m_CancelButton->SetActive(isPending);
}

void LeagueMemberManagementUI::OnClick(std::string_view action, Action reload) {
    if (action == "Select_ExpulsionButton") return Expel(std::move(reload));
    const bool isApproval = action == "Select_ApprovalButton";
    const auto answer = [id = m_Info.ID(), isApproval, reload] {
        LeagueUtil::DBRequsetLeagueLeagueJoinRequest(id, isApproval, reload, nullptr);
    };
    LeagueWidgets::Ask("加入申請",
                       isApproval ? "加入申請を承認してもいいでしょうか"
                                  : m_Info.Name() + " さんからの申請を取り下げますか",
                       IfYes(answer));
}

void LeagueMemberManagementUI::Expel(Action reload) const {
    constexpr const char* title = "メンバー管理";
    if (m_Info.IsRankingJoined()) {
        return LeagueWidgets::Tell(
            title, "現在開催されているランキングに参加中のメンバーは除名できません");
    }
    const auto answer = [id = m_Info.ID(), reload] {
        LeagueUtil::DBRequsetLeagueMemberExpulsion(id, reload, nullptr);
    };
    LeagueWidgets::Ask(title, m_Info.Name() + "を除名してもいいでしょうか", IfYes(answer));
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
    ShowEnabled(*m_AppointmentButton, HasRoom());
}

void LeagueSubLeaderManagamentUI::OnClick(std::string_view action, Action reload) {
    constexpr const char* title = "副代表任命";
    const bool isAppointment = action == "Select_Appointment";
    if (isAppointment && !HasRoom()) {
        return LeagueWidgets::Tell(title,
                                   fmt::format("副代表は{}名以上設定できません",
                                               LeagueData::Top().guildInfo.SubLeaderMaxCount()));
    }
    const auto answer = [id = m_Info.ID(), reload] {
        LeagueUtil::DBRequsetLeagueChangeSubLeader(id, reload, reload);
    };
    LeagueWidgets::Ask(title,
                       m_Info.Name() + (isAppointment ? "さんを副代表に任命しますか"
                                                      : "さんを副代表から解任しますか"),
                       IfYes(answer));
}

// A new leader

void LeagueAuthorityTransferListUI::OnClick(std::string_view, Action reload) {
    constexpr const char* title = "代表権委譲";
    const auto transfer = [id = m_Info.ID(), reload] {
        LeagueUtil::DBRequsetLeagueReaderTransfar(id, reload, nullptr);
    };
    const auto askAgain = [transfer] {
        LeagueWidgets::Ask(title, "本当によろしいですか", IfYes(transfer));
    };
    LeagueWidgets::Ask(
        title,
        m_Info.Name() +
            "さんに代表権を委譲した時点でリーグ代表としての管理機能が全て使用できなく"
            "なりますがよろしいですか\n\n[FF0000]※この操作は取り消しできません",
        IfYes(askAgain));
}

// Those who were asked to join

void LeagueManagementScoutListUI::OnClick(std::string_view, Action reload) {
    const auto answer = [id = m_Info.ID(), reload] {
        LeagueUtil::DBRequsetLeagueScoutCancel(id, reload, nullptr);
    };
    LeagueWidgets::Ask("スカウト管理", "スカウト申請を取り下げてもいいでしょうか", IfYes(answer));
}

}  // namespace game
