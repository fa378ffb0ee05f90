#pragma once

#include <cstdint>
#include <string>

#include "game/Game.h"
#include "game/data/PlayerName.h"
#include "game/league/data/LeagueTypes.h"

namespace game::League {

/// A ranking among the members that one of them has set up, and the player's part in it.
struct RankingCreateInfo {
    FIELDS(id, it, rt, ec, rnm, tb, te, st, fx, fr, trn, en, sc, ud)

    int ID() const { return id; }
    League::RankingRewardType RankingRewardType() const {
        return static_cast<League::RankingRewardType>(it - 1);
    }
    League::RankingType RankingType() const { return static_cast<League::RankingType>(rt - 1); }
    int EntryCost() const { return ec; }
    const std::string& RankingName() const { return rnm; }
    const std::string& StartTime() const { return tb; }
    const std::string& EndTime() const { return te; }
    League::RankingJoinState RankingJoinState() const {
        return static_cast<League::RankingJoinState>(st);
    }
    int MyRank() const { return fr; }  // 0: none yet
    const std::string& TopRankerName() const { return trn; }
    int EntryMemberCount() const { return en; }
    int Score() const { return sc; }
    const std::string& UpdateTime() const { return ud; }

    bool IsRankingOpen() const;
    bool IsRankingStart() const;
    void JoinRanking();

    const RankingLook& Look() const { return LookOf(RankingType()); }
    std::string ColouredName() const;
    std::string TitleSprite() const { return rt < 1 ? "" : fmt::format("title_flame_{}", rt); }
    /// Until it ends, in seconds. Below 0 also when nobody can read its end.
    int64_t SecondsToEnd() const;
    int64_t SecondsToStart() const;

    int id = 0, it = 0, rt = 0, ec = 0;
    PlayerName rnm;
    std::string tb, te;
    int st = 0;
    int fx = 0;  // not 0: it is closed
    int fr = 0;
    PlayerName trn;
    int en = 0, sc = 0;
    std::string ud;
};

/// How far the player is on the way to the next reward.
struct RankingCreateIncentiveInfo {
    FIELDS(id, ty, gr, gu, ud)

    int ID() const { return id; }
    League::RankingType RankingType() const { return static_cast<League::RankingType>(ty - 1); }
    int Grade() const { return gr; }
    int GradeCount() const { return gu; }

    int id = 0, ty = 0, gr = 0, gu = 0;
    std::string ud;
};

/// Somebody in such a ranking.
struct RankingCreateRankingInfo {
    FIELDS(rk, id, ti, nm, lu, sc)

    int Rank() const { return rk; }
    const std::string& UserID() const { return id; }
    int TeamID() const { return ti; }
    const std::string& Name() const { return nm; }
    const std::string& LearderURL() const { return lu; }
    int Count() const { return sc; }

    int rk = 0;
    std::string id;
    int ti = 0;
    PlayerName nm;
    std::string lu;
    int sc = 0;
};

}  // namespace game::League
