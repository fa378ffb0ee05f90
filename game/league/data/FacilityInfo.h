#pragma once

#include <cstdint>
#include <string>

#include "game/Game.h"
#include "game/league/data/LeagueTypes.h"

namespace game::League {

/// A training facility of the league, built or not.
struct FacilityInfo {
    FIELDS(ty, rk, mrk, ud)

    TrainingFacilityType Type() const { return static_cast<TrainingFacilityType>(ty - 1); }
    int Rank() const { return rk; }  // 0: not built
    int MaxRank() const { return mrk; }
    const std::string& UpdateTime() const { return ud; }
    bool ISMax() const { return rk == mrk; }
    /// Whether the league can pay for the next level, and is good enough.
    bool IsUpgrade() const;

    int ty = 0, rk = 0;
    int mrk = 0;  // as far as it goes now: grows with the league's level
    std::string ud;
};

/// One level of a kind of facility.
struct FacilityMaster {
    FIELDS(id, ty, rk, co, lv, pr)

    int ID() const { return id; }
    TrainingFacilityType Type() const { return static_cast<TrainingFacilityType>(ty - 1); }
    std::string_view Name() const { return LookOf(Type()).name; }
    int Rank() const { return rk; }
    float Correction() const { return co; }  // percent that the members' players gain
    int NextLevel() const { return lv; }     // of the league, to build it
    int64_t Price() const { return pr; }
    /// What the league gets back for it: a fifth, in whole money.
    int64_t Refund() const { return pr / 5; }

    int id = 0, ty = 0, rk = 0;
    float co = 0;
    int lv = 0;
    int64_t pr = 0;
};

struct StadiumMaster {
    FIELDS(ex, id, mm, ms, nl, nm, pr, vl)

    const std::string& ExplanatoryText() const { return ex; }
    int ID() const { return id; }
    int MaxMemberCount() const { return mm; }
    int MaxSubLeaderCount() const { return ms; }
    int NextLevel() const { return nl; }  // of the league, to build it
    const std::string& Name() const { return nm; }
    int64_t Price() const { return pr; }
    int MaxFacilityCount() const { return vl; }
    /// Asked of the next stadium: whether the league can build it now.
    bool isBuildNext() const;

    std::string ex;
    int id = 0, mm = 0, ms = 0, nl = 0;
    std::string nm;
    int64_t pr = 0;
    int vl = 0;
};

}  // namespace game::League
