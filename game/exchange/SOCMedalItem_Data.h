#pragma once

#include <vector>

#include "game/exchange/ExchangeItem.h"

namespace game {

class JSONElement;

namespace MedalExchange {

ENUM(ITEM_VIEW_STATUS, NONE = 0, NORMAL, DONE, CANT)  // NONE: it isn't listed

/// What the cup's medals buy.
struct MedalItemLineData : ExchangeItem {
    FIELDS_OF(ExchangeItem, medalCount, key, status)

    int medalCount = 0;  // the price
    int key = 0;         // of the request
    int status = 0;      // an ITEM_VIEW_STATUS
};

struct SOCMedalItem_Data {
    FIELDS(medal, isJoinedSOC, items, powers)

    /// Without what isn't to be seen.
    void Deserialize(const JSONElement& element);
    /// Those that can be had, then those that the player has. The others aren't listed.
    std::vector<MedalItemLineData> GetSortedSOCPowerList() const;

    int medal = 0;  // that the player has
    bool isJoinedSOC = false;
    std::vector<MedalItemLineData> items, powers;
};

}  // namespace MedalExchange

}  // namespace game
