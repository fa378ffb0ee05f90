#pragma once

#include <cstdint>
#include <string>

#include "game/Game.h"

namespace game::Baseball::Pennant {

/// A side of a match whose result is shown.
struct Team {
    FIELDS(name, lv, userId, teamId, playerClass, rating, win, lose, baseBattlePoint,
           abiBattlePoint, debuffedBattlePoint, startingPitcherName, startingPitcherImgUrl, isHome,
           side, racePoint)

    std::string name;
    int lv = 0;
    std::string userId;
    int teamId = 0;  // club
    int playerClass = 0;
    int rating = 0;
    int win = 0, lose = 0;
    int64_t baseBattlePoint = 0;
    int64_t abiBattlePoint = 0, debuffedBattlePoint = 0;  // what abilities add and take
    std::string startingPitcherName, startingPitcherImgUrl;
    bool isHome = false;
    int side = 0;  // 1: the player's own
    int racePoint = 0;
};

}  // namespace game::Baseball::Pennant
