#pragma once

#include <vector>

#include "game/league/LeagueView.h"
#include "game/league/data/GuildInfo.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The league's members by what they have given it: experience or money.
class LeagueMemberListUI : public LeagueView {
public:
    void Show() override;

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_List, m_Tab01, m_Tab02)

private:
    Routine ShowMembers(int64_t League::MemberInfo::*contribution);
    void ShowBy(int64_t League::MemberInfo::*contribution);

    Need<RowList> m_List;
    Need<SpriteView> m_Tab01, m_Tab02;  // experience, money
    std::vector<League::MemberInfo> m_DataList;
};

}  // namespace game
