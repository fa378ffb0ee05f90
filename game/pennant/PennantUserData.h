#pragma once

#include <cstdint>
#include <string>

#include "game/Game.h"
#include "game/data/PlayerName.h"

namespace game::Baseball::Pennant {

/// How the player stands in the season.
struct PennantUserData {
    FIELDS(userId, name, teamId, lv, nowClass, nowSeason, racePoint, addRacePoint, promotionPoint,
           winCount, loseCount, ranking, leaderImgUrl, isBrixaClass)

    std::string userId;
    PlayerName name;
    int teamId = 0;  // his club
    int lv = 0;
    int nowClass = 0;
    std::string nowSeason;
    int racePoint = 0;
    int addRacePoint = 0;  // of today
    int promotionPoint = 0;
    int winCount = 0, loseCount = 0;
    int ranking = 0;
    std::string leaderImgUrl;   // a path on the image server
    bool isBrixaClass = false;  // in the highest class of all
};

/// Another player, in lists.
struct UserSummary {
    FIELDS(id, name, lv, team)

    int64_t id = 0;
    PlayerName name;
    int lv = 0;
    int team = 0;  // club
};

/// A line of a list of rewards.
struct Incentive {
    FIELDS(text, imgPath, imgVer)

    std::string GetImageURL() const { return imgPath.empty() ? "" : imgPath + "?p=" + imgVer; }

    std::string text;
    std::string imgPath, imgVer;
};

}  // namespace game::Baseball::Pennant
