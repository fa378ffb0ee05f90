#pragma once

#include <string>
#include <vector>

#include "game/Game.h"

namespace game::PlayersDictionary {

/// A real player, of whom there are cards.
struct Player {
    FIELDS(profileId, name, silhouette, teamIds, totalNum)

    int profileId = 0;  // 0: none
    std::string name;
    bool silhouette = false;   // not to be seen yet
    std::vector<int> teamIds;  // the clubs that he has belonged to
    int totalNum = 0;          // of his cards
};

/// What the user has to do with him.
struct PlayerInfo {
    FIELDS(profileId, thumbPath, likeCount, likeState, rcState, rcCount, havingNum)

    std::string GetThumbnailUrl() const { return thumbPath; }

    int profileId = 0;
    std::string thumbPath;
    int likeCount = 0;
    int likeState = 0;  // 0: not liked yet
    int rcState = 0;    // 0: not recommended
    int rcCount = 0;    // users who recommend him
    int havingNum = 0;  // of his cards that the user has
};

}  // namespace game::PlayersDictionary
