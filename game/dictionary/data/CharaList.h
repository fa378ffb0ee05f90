#pragma once

#include <string>
#include <vector>

#include "game/dictionary/data/Player.h"

namespace game {
class JSONElement;
}

namespace game::PlayersDictionary {

/// The players of the category on show, as far as the pages have come.
struct CharaList {
    FIELDS(limit, headText)

    void Deserialize(const JSONElement& element);
    void DeserializeAppendList(const JSONElement& element);
    /// After a like or a recommendation: those of the reply's players that are held.
    void UpdatePlayerList(const JSONElement& element);

    /// Null when the server has told none.
    const PlayerInfo* GetPlayerInfo(int profileId) const;

    std::vector<Player> playerList;
    std::vector<PlayerInfo> playerInfoList;
    int limit = 0;
    std::string headText;  // how many there are
};

}  // namespace game::PlayersDictionary
