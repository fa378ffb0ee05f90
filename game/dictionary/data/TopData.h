#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/dictionary/data/Board.h"
#include "game/dictionary/data/CharaDetail.h"
#include "game/dictionary/data/CharaList.h"
#include "game/dictionary/data/Navigation.h"
#include "game/dictionary/data/RecordList.h"
#include "game/dugout/data/DugoutSlots.h"
#include "game/net/CommonData.h"

namespace game::PlayersDictionary {

/// A card that the dictionary shows first.
struct TopCard {
    int type = 0;  // 1: new
    Dugout::Chara chara;
};

/// All that the dictionary knows. Requests fill it, screens read it.
struct TopData {
    FIELDS(ver, volume, player, playerInfo, menuData)

    void Deserialize(const JSONElement& json);
    /// After a like or a recommendation: the favourite.
    void UpdatePlayer(const JSONElement& json);
    void DeserializeRecord(const JSONElement& json);

    std::string ver;
    int volume = 0;
    std::vector<TopCard> topCardList;
    Player player;  // the favourite; without an id there is none
    PlayerInfo playerInfo;
    Navigation navigation;
    CommonData::MenuData menuData;

    CharaList charaList;
    // Of the player whose page is open
    CharaDetail charaDetail;
    Board board;
    std::vector<RecordList> record;
};

/// Holds it from the first reply to the program's end.
struct PlayersDictionaryData {
    static void DeserializeTopData(const JSONElement& json);
    static void ReleaseDataAll() { topData = nullptr; }
    /// The same, empty while there is none.
    static TopData& Top();

    static inline std::shared_ptr<TopData> topData;
};

}  // namespace game::PlayersDictionary
