#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/data/PlayerName.h"
#include "game/league/data/LeagueTypes.h"

namespace game::League {

/// An emblem is made of three parts; the motif has no colours.
struct Emblem {
    int baseColor = 0, basePattern = 0;
    int frameColor = 0, framePattern = 0;
    int motif = 0;
};

/// One league.
struct GuildInfo {
    FIELDS(id, nm, de, lv, ex, exr, exn, mn, mm, mc, ty, cd, st, sid, lui, lnm, sm, sc, ebp, ebc,
           efp, efc, em, eu, ud, ap)

    int ID() const { return id; }
    const std::string& Name() const { return nm; }
    std::string Introduction() const;  // with line feeds
    int Level() const { return lv; }
    int64_t Experience() const { return ex; }
    int ExperienceRatio() const { return exr; }
    int64_t NextExperience() const { return exn; }
    int64_t Money() const { return mn; }
    int MaxMemberCount() const { return mm; }
    int MemberCount() const { return mc; }
    int Type() const { return ty; }
    std::string_view LeagueTypeName() const { return League::LeagueTypeName(ty); }
    int Condition() const { return cd; }  // the lowest level that may join
    int State() const { return st; }
    int StadiumID() const { return sid; }  // the next one has the next number
    const std::string& LeaderUserID() const { return lui; }
    const std::string& LeaderName() const { return lnm; }
    int SubLeaderMaxCount() const { return sm; }
    int SubLeaderCount() const { return sc; }
    const std::string& EmblemURL() const { return eu; }
    const std::string& UpdateTime() const { return ud; }
    bool IsApply() const { return ap == 1; }  // the player waits to be taken

    void UpdateName(std::string name) { nm = std::move(name); }
    void UpdateIntroduction(std::string text) { de = std::move(text); }
    void UpdateMoney(int64_t money) { mn = money; }
    void UpdateMemberCount(int count) { mc = count; }
    void UpdateLeagueType(int type) { ty = type; }
    void UpdateRecruitCondition(int level) { cd = level; }
    void UpdateStadiumID(int stadium) { sid = stadium; }
    void UpdateMaxMember(int count) { mm = count; }
    void UpdateMaxSubLeader(int count) { sm = count; }
    void UpdateSubLeaderCount(int count) { sc = count; }
    void UpdateEmblem(const Emblem& emblem, std::string url);
    /// To a member on the list that is held. The player steps back.
    void ChangeLeader(const std::string& userId);

    int id = 0;  // 0: no league
    PlayerName nm;
    std::string de;
    int lv = 0;
    int64_t ex = 0;
    int exr = 0;      // percent of the way to the next level
    int64_t exn = 0;  // what is missing there
    int64_t mn = 0;
    int mm = 0, mc = 0;
    int ty = 0, cd = 0, st = 0, sid = 0;
    std::string lui;
    PlayerName lnm;
    int sm = 0, sc = 0;
    int ebp = 0, ebc = 0, efp = 0, efc = 0, em = 0;  // the emblem: patterns, colours, motif
    std::string eu;
    std::string ud;
    int ap = 0;
};

/// The player, or whoever else the league tells of.
struct UserInfo {
    FIELDS(it, its, mn, op, lu, ti, lv, nm)

    int CreateLeagueTicketCount() const { return it; }
    int CreateLeagueSPTicketCount() const { return its; }
    int64_t Money() const { return mn; }
    MemberType Type() const { return static_cast<MemberType>(op); }
    bool IsLeader() const { return Type() == MemberType::LEADER; }
    bool LeadsAlong() const { return IsLeader() || Type() == MemberType::SUB_LEADER; }
    const std::string& LearderURL() const { return lu; }
    int TeamID() const { return ti; }
    int Level() const { return lv; }
    const std::string& Name() const { return nm; }

    void UpdateTicket(int count) { it = count; }
    void UpdateMoney(int64_t money) { mn = money; }
    void UpdateMenberType(MemberType type) { op = static_cast<int>(type); }

    int it = 0, its = 0;
    int64_t mn = 0;
    int op = 0;
    std::string lu;
    int ti = 0, lv = 0;
    PlayerName nm;
};

struct MemberInfo {
    FIELDS(id, nm, lv, op, ex, mn, ti, pi, lu, ud, rce, tu, au)

    const std::string& ID() const { return id; }
    const std::string& Name() const { return nm; }
    int Level() const { return lv; }
    League::MemberType MemberType() const { return static_cast<League::MemberType>(op); }
    int64_t ContributionExperience() const { return ex; }
    int64_t ContributionMoney() const { return mn; }
    int TeamID() const { return ti; }
    const std::string& LearderURL() const { return lu; }
    const std::string& UpdateTime() const { return ud; }  // when he was last here
    bool IsRankingJoined() const { return rce == 1; }
    const std::string& TournamentPrizeURL() const { return tu; }
    const std::string& AchievementURL() const { return au; }

    void ChangeSubLeader();
    void JoinMember();
    /// The leader first, who waits to be taken last.
    static int Compare(const MemberInfo& x, const MemberInfo& y);

    std::string id;
    PlayerName nm;
    int lv = 0, op = 0;
    int64_t ex = 0, mn = 0;
    int ti = 0, pi = 0;
    std::string lu, ud;
    int rce = 0;
    std::string tu, au;
};

/// How the league does against others.
struct BattleInfo {
    FIELDS(tr, tp, wr, wp, st, ud)

    int64_t TotalRank() const { return tr; }
    int64_t TotalPoint() const { return tp; }
    int64_t WeeklyRank() const { return wr; }
    int64_t WeeklyPoint() const { return wp; }
    InterLeagueState Status() const { return static_cast<InterLeagueState>(st - 1); }

    int64_t tr = 0, tp = 0, wr = 0, wp = 0;
    int st = 0;
    std::string ud;
};

}  // namespace game::League
