#pragma once

#include <string>

#include "game/data/PlayerName.h"

namespace game {

class JSONElement;

/// Another player, as older replies name him.
struct OtherUserInfo {
    /// False, with an error line, when a key is missing; what came before it is taken over.
    bool UpdateByJson(const JSONElement& json);
    std::string getPrefNameSet() const;

    int UserId = 0;
    PlayerName UserName;
    std::string LeaderCharaThumbPath;
    std::string PrefectureName;
};

}  // namespace game
