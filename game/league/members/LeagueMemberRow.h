#pragma once

#include <functional>

#include "game/league/data/GuildInfo.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// Base of the rows with a member, or with somebody who may become one.
class LeagueMemberRow : public Component {
public:
    using Action = std::function<void()>;

    void Init(const League::MemberInfo& info, size_t number);
    /// To his page, from where the host comes back to that scene type.
    void OpenProfile(std::string_view situation) const;
    const League::MemberInfo& Info() const { return m_Info; }

    FIELDS(m_Thumbnail, m_TeamIcon, m_UserName, m_RoleIcon, m_LastLoginDate)

protected:
    virtual void Setup() {}

    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_TeamIcon;
    Need<Label> m_UserName;
    Ref<SpriteView> m_RoleIcon;
    Need<Label> m_LastLoginDate;
    League::MemberInfo m_Info;
    size_t m_Number = 0;  // of the row
};

/// In the list of members: what he has given the league.
class LeagueUserListUI : public LeagueMemberRow {
public:
    void OnClickIconButton() const { OpenProfile("LEAGUE_TOP_MEMBER_LIST"); }

    FIELDS_OF(LeagueMemberRow, m_TournamentPrize, m_Rank, m_TotalLeagueExp, m_TotalLeagueMoney)

private:
    void Setup() override;

    Need<PictureView> m_TournamentPrize;
    Need<Label> m_Rank, m_TotalLeagueExp, m_TotalLeagueMoney;
};

/// Base of the rows in which something can be done with him.
class LeagueManagedRow : public LeagueMemberRow {
public:
    /// What a button leads to, such as "Select_Cansel". `reload` has the list shown anew. The row
    /// may show somebody else by the time that the player has answered.
    virtual Routine OnClick(std::string_view action, Action reload) = 0;
};

/// He is sent away, or taken, or refused.
class LeagueMemberManagementUI : public LeagueManagedRow {
public:
    Routine OnClick(std::string_view action, Action reload) override;

    FIELDS_OF(LeagueMemberRow, m_ExpulsionButton, m_ApprovalButton, m_CancelButton)

private:
    void Setup() override;
    Routine Expel(Action reload) const;
    Routine AnswerRequest(bool isApproval, Action reload) const;

    Need<Node> m_ExpulsionButton, m_ApprovalButton, m_CancelButton;
};

/// He becomes a sub-leader, or is one no more.
class LeagueSubLeaderManagamentUI : public LeagueManagedRow {
public:
    Routine OnClick(std::string_view action, Action reload) override;

    FIELDS_OF(LeagueMemberRow, m_AppointmentButton, m_DismissButton)

private:
    void Setup() override;
    static bool HasRoom();

    Need<Node> m_AppointmentButton, m_DismissButton;
};

/// He becomes the leader.
class LeagueAuthorityTransferListUI : public LeagueManagedRow {
public:
    Routine OnClick(std::string_view action, Action reload) override;
};

/// The league has asked him to join, and takes that back.
class LeagueManagementScoutListUI : public LeagueManagedRow {
public:
    Routine OnClick(std::string_view action, Action reload) override;
};

}  // namespace game
