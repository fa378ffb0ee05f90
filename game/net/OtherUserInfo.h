#pragma once

#include <string>

namespace game {

class JSONElement;

/// Another player, as older replies name him.
struct OtherUserInfo {
    /// False, with an error line, when a key is missing; what came before it is taken over.
    bool UpdateByJson(const JSONElement& json);
    std::string getPrefNameSet() const;

    int UserId = 0;
    std::string UserName;
    std::string LeaderCharaThumbPath;
    std::string PrefectureName;
};

}  // namespace game
