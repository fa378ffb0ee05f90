#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/Game.h"
#include "game/data/PlayerName.h"

namespace game {

class JSONElement;

/// The opponent whom the server has drawn, beside the player.
struct PennantMatching {
    struct Team {
        FIELDS(userId, imgUrl, teamName, lv, pitcherName, teamId, nowClass, battlePower, racePoint,
               winCount, loseCount, isHome, isBrixaClass)

        bool IsBrixaClass() const { return isBrixaClass; }

        std::string userId;
        std::string imgUrl;  // a path on the image server
        PlayerName teamName;
        int lv = 0;
        std::string pitcherName;
        int teamId = 0;  // club
        int nowClass = 0;
        int64_t battlePower = 0;
        int racePoint = 0;
        int winCount = 0, loseCount = 0;
        bool isHome = false;
        bool isBrixaClass = false;
    };
    struct Chart {
        FIELDS(statusRange, playerStatus, playerStatusBV, opponentStatus)

        int Level() const { return statusRange < 20 ? 1 : statusRange / 20; }

        int statusRange = 0;  // the value at its edge
        std::vector<int> playerStatus, playerStatusBV, opponentStatus;
    };

    FIELDS(money, changeMoney, battleCount, winBasePoint, loseBasePoint)

    /// Throws when a team or the chart is missing.
    static PennantMatching Deserialize(const JSONElement& jsonElem);

    int64_t money = 0;
    int64_t changeMoney = 0;  // for another opponent; below 1: nothing
    int battleCount = 0;      // matches left today
    int winBasePoint = 0, loseBasePoint = 0;
    Team m_Player, m_Oppoennt;
    Chart m_ChartData;
};

}  // namespace game
