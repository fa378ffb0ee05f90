/*
 * Changes the held league and member records after an action, so that screens show it without a
 * fresh reply, and gives members their order in lists.
 */
#include "game/league/data/GuildInfo.h"

#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueText.h"

namespace game::League {

std::string GuildInfo::Introduction() const {
    return LeagueText::WithLineFeeds(de);
}

void GuildInfo::UpdateEmblem(const Emblem& emblem, std::string url) {
    ebc = emblem.baseColor;
    ebp = emblem.basePattern;
    efc = emblem.frameColor;
    efp = emblem.framePattern;
    em = emblem.motif;
    eu = std::move(url);
}

void GuildInfo::ChangeLeader(const std::string& userId) {
    TopData& top = LeagueData::Top();
    // An id that isn't on the held list changes nothing.
    if (const MemberInfo* next = top.FindMember(userId)) {
        // A sub-leader who becomes leader frees his place in the count.
        if (next->MemberType() == MemberType::SUB_LEADER) --sc;
        lui = next->id;
        lnm = next->nm;
        top.userInfo.UpdateMenberType(MemberType::MEMBER);
    }
}

// Switches between member and sub-leader; the league's count `sc` is not touched here.
void MemberInfo::ChangeSubLeader() {
    const bool was = MemberType() == League::MemberType::SUB_LEADER;
    op = static_cast<int>(was ? League::MemberType::MEMBER : League::MemberType::SUB_LEADER);
}

void MemberInfo::JoinMember() {
    op = static_cast<int>(League::MemberType::MEMBER);
    ++LeagueData::Top().guildInfo.mc;
}

// Negative when x comes first, as std::sort-like comparisons by sign expect; two members of one
// kind give 0.
int MemberInfo::Compare(const MemberInfo& x, const MemberInfo& y) {
    const auto rank = [](const MemberInfo& member) {
        using enum League::MemberType;
        switch (member.MemberType()) {
            case LEADER:
                return 0;
            case SUB_LEADER:
                return 1;
            case MEMBER:
                return 2;
            case LEFT_MEMBER:
                return 3;
            case NO_MEMBER:
                return 4;
            case PENDING:
                return 5;
        }
        // `op` is a plain number cast to the enum, so a value without a case goes last.
        return 6;
    };
    return rank(x) - rank(y);
}

}  // namespace game::League
