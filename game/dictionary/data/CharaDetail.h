#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/dictionary/data/Player.h"

namespace game {
class JSONElement;
}

namespace game::PlayersDictionary {

/// One card of a player.
struct Card {
    FIELDS(profileId, charaId, ubpCharaId, thumbPath, state)

    std::string GetThumbnailUrl() const { return thumbPath; }

    int profileId = 0;
    int64_t charaId = 0;
    int64_t ubpCharaId = 0;
    std::string thumbPath;
    int state = 0;  // 1: the user has it
};

/// His cards of one season.
struct CardList {
    FIELDS(seasonId, cards)

    /// "2019 season.2" for 1902.
    std::string Title() const;

    int seasonId = 0;
    std::vector<Card> cards;
};

/// The player whose page is open.
struct CharaDetail {
    void Deserialize(const JSONElement& element);
    /// After a like or a recommendation, if the reply tells of him.
    void UpdatePlayer(const JSONElement& element);

    /// Whether the user has that card; 0 also for one that isn't his.
    int StateOf(int64_t charaId) const;

    Player player;
    PlayerInfo playerInfo;
    std::vector<CardList> cardList;
};

}  // namespace game::PlayersDictionary
