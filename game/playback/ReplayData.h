#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "game/data/JSONElement.h"
#include "game/data/PlayerName.h"
#include "game/playback/Detail.h"
#include "game/playback/Lineup.h"

namespace game::Baseball::Pennant {

struct User {
    FIELDS(id, pref, name, team, leader, guid)

    int64_t id = 0;
    std::string pref;
    PlayerName name;  // of the team
    int team = 0;     // its club
    int64_t leader = 0;
    std::vector<int> guid;
};

/// What a team's strength is made of.
struct Point {
    FIELDS(basePt, cost, guild, eventPt, team, playerAdd, playerSub, subAdd, subSub, total,
           hardenedDebuff)

    int64_t basePt = 0;
    int cost = 0, guild = 0, eventPt = 0, team = 0;
    int64_t playerAdd = 0, playerSub = 0, subAdd = 0, subSub = 0, total = 0;
    int64_t hardenedDebuff = 0;
};

/// A whole match. In all pairs the first is the side that bats first. Line-ups have the batting
/// order under 1 to 9 and each pitcher under the key that `pitchers` names; it may name nobody.
struct BattleData {
    static constexpr int ABIMAX = 25;

    template <class T>
    using Sides = std::array<T, 2>;
    using Innings = std::array<int, 9>;  // from the first

    /// None when the reply has no such player.
    const Lineup* Player(int side, int key) const;
    /// 0 for an inning that can't be.
    int PitcherKey(int side, int inning) const;
    const Lineup* Pitcher(int side, int inning) const {
        return Player(side, PitcherKey(side, inning));
    }

    FIELDS(total, batting)

    Sides<User> user;
    Sides<std::map<int, Lineup>> lineup;
    Sides<Innings> score{};
    Sides<int> total{};
    Sides<Innings> pitchers{};
    /// The plays by inning. A half without an entry wasn't played; an empty one is passed over.
    Sides<std::map<int, std::vector<Detail>>> detail;
    int batting = 0;
    Sides<Point> point;
    Sides<std::vector<std::string>> abi;  // lines of text about abilities
};

/// A match that the server has played, with all that happened in it.
struct ReplayData {
    FIELDS(battleStatusId, side)

    /// Nothing of the former match stays. What can't belong to one is left out: a tenth inning, a
    /// third side, a key that is no number.
    static void Deserialize(ReplayData& data, const JSONElement& jsonElement);

    /// The mascot event's match, won by a home run in the ninth. The reply brings only the teams.
    static void CreateTobboEvent(ReplayData& data, const JSONElement& jsonElement);
    static int GetRandomOutEventAction();

    // Which of a pair is whose.

    int UserSide() const { return side == 1 ? 0 : 1; }
    int OpponentSide() const { return 1 - UserSide(); }

    BattleData battleData;
    int battleStatusId = 0;
    int side = 0;  // 1: the user's team bats first
};

}  // namespace game::Baseball::Pennant
