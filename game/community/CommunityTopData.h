#pragma once

#include <string>

#include "game/net/CommonData.h"

namespace game {

struct CommunityData {
    FIELDS(messageCount, notificationCount, teamBoardName)

    int messageCount = 0, notificationCount = 0;
    std::string teamBoardName;  // of the player's club
};

/// News of the player's league.
struct BadgeData {
    FIELDS(guild, board)

    bool IsBadge() const { return guild || board; }

    bool guild = false, board = false;
};

struct CommunityTopData {
    FIELDS(communityData, menuData, badgeData, enablePPV, playingPPV, enableBook, registerBook,
           enableFame, updateFame, nowSeasonYear)

    void Deserialize(const JSONElement& elem);

    CommonData::User user;
    CommunityData communityData;
    CommonData::MenuData menuData;
    BadgeData badgeData;
    // Whether a button is offered, and whether it has news: live scores, dictionary, hall of fame
    bool enablePPV = false, playingPPV = false;
    bool enableBook = false, registerBook = false;
    bool enableFame = false, updateFame = false;
    int nowSeasonYear = 0;  // 2500 in 2025
};

}  // namespace game
