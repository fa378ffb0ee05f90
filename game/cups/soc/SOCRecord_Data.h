#pragma once

#include <string>
#include <vector>

#include "game/data/JSONElement.h"
#include "game/data/PlayerName.h"
#include "game/net/RequestTo.h"

namespace game {

/// One of the best players of a cup.
struct SOCRecord_CharaInfo {
    FIELDS(title, name, num, imgPath)

    std::string title, name;
    std::string num;      // his figure
    std::string imgPath;  // on the image server
};

struct SOCRecord_CupInfo {
    FIELDS(cupName, date, className, winRate, ranking, victory, fan, batters, pitchers)

    std::string cupName, date, className, winRate;
    int ranking = 0;
    bool victory = false;
    int fan = 0;
    std::vector<SOCRecord_CharaInfo> batters, pitchers;
};

/// What the player's team has achieved in all cups.
struct SOCRecord_Data {
    FIELDS(name, teamId, thumbPath, curCupName, fan, className, winningAll, winningHome,
           winningVisitor, bestCupName, bestCupDate, bestCupClass, bestCupRank, cups)

    PlayerName name;
    int teamId = 0;
    std::string thumbPath, curCupName;
    int fan = 0;
    std::string className, winningAll, winningHome, winningVisitor;
    std::string bestCupName, bestCupDate, bestCupClass, bestCupRank;
    std::vector<SOCRecord_CupInfo> cups;
};

using DBRequestRegularTournamentRecord =
    RequestTo<RequestWith<DBRequestId::SOC_TOP>, "/ajax/specialordercup/record">;

}  // namespace game
