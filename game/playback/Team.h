#pragma once

#include <cstdint>
#include <string>

#include "game/Game.h"
#include "game/data/PlayerName.h"

namespace game::Baseball::Pennant {

/// A team in the result of a match. Its members are those of the reply.
struct Team {
    FIELDS(name, lv, userId, teamId, playerClass, rating, win, lose, baseBattlePoint,
           abiBattlePoint, debuffedBattlePoint, startingPitcherName, startingPitcherImgUrl, isHome,
           side, racePoint)

    PlayerName name;
    int lv = 0;
    std::string userId;
    int teamId = 0;  // its club
    int playerClass = 0, rating = 0;
    int win = 0, lose = 0;
    int64_t baseBattlePoint = 0, abiBattlePoint = 0, debuffedBattlePoint = 0;
    std::string startingPitcherName, startingPitcherImgUrl;
    bool isHome = false;
    int side = 0;  // 0 bats first
    int racePoint = 0;
};

}  // namespace game::Baseball::Pennant
