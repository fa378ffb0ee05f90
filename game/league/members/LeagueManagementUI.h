#pragma once

#include <string_view>
#include <vector>

#include "game/league/LeagueView.h"
#include "game/league/data/GuildInfo.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Base of the views in which leaders manage the league's members: a list, and what can be done
/// with each. Back leads to the settings.
class LeagueManagementUI : public LeagueView {
public:
    void Show() override;

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_List)

protected:
    virtual League::GetMemberListMode Mode() const {
        return League::GetMemberListMode::MEMBER_AND_REQUEST_MEMBER;
    }
    virtual bool IsListed(const League::MemberInfo& member) const = 0;
    /// To which scene type the host comes back from a member's page.
    virtual std::string_view Situation(const League::MemberInfo& member) const = 0;
    /// The list of members has come.
    virtual void Setup() { ShowMembers(LeagueMembers()); }

    /// Whether the list of members is there. A request may have failed.
    bool HasMembers() const { return m_hasMembers; }
    Routine Fetch();
    /// The player has done something with one of them, and sees the same list again.
    bool IsChanged() const { return m_isChanged; }
    /// Those that the view is about.
    std::vector<League::MemberInfo> LeagueMembers() const;
    void ShowMembers(const std::vector<League::MemberInfo>& members);

    Need<RowList> m_List;

private:
    Routine ShowList();

    bool m_hasMembers = false;
    bool m_isChanged = false;  // by the player: then the list stays where it stands
};

/// Members are sent away, and those who want to join are taken or refused.
class LeagueManagementUserListUI : public LeagueManagementUI {
public:
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(LeagueManagementUI, m_Tab01, m_Tab02)

private:
    bool IsListed(const League::MemberInfo& member) const override;
    std::string_view Situation(const League::MemberInfo& member) const override;
    void Setup() override;
    void OnChanged() override;
    Routine OpenTab(bool isPending);
    void ShowTab(bool isPending);

    Need<SpriteView> m_Tab01, m_Tab02;  // members; those who want to be
    bool m_IsPending = false;
};

class LeagueManagementSubLeaderUI : public LeagueManagementUI {
private:
    bool IsListed(const League::MemberInfo& member) const override;
    std::string_view Situation(const League::MemberInfo&) const override {
        return "LEAGUE_TOP_SUB_LEADER_MANAGEMENT";
    }
};

/// Another member becomes the leader.
class LeagueAuthorityTransferUI : public LeagueManagementUI {
private:
    bool IsListed(const League::MemberInfo& member) const override;
    std::string_view Situation(const League::MemberInfo&) const override {
        return "LEAGUE_TOP_AUTHORITY_MANAGEMENT";
    }
    void OnChanged() override;
};

/// Those whom the league has asked to join.
class LeagueManagementScoutUI : public LeagueManagementUI {
private:
    League::GetMemberListMode Mode() const override {
        return League::GetMemberListMode::SCOUT_MEMBER;
    }
    bool IsListed(const League::MemberInfo& member) const override;
    std::string_view Situation(const League::MemberInfo&) const override {
        return "LEAGUE_TOP_SCOUT_MANAGEMENT";
    }
};

}  // namespace game
