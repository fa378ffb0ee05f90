#pragma once

#include <string>
#include <vector>

#include "game/exchange/ExchangeItem.h"

namespace game {

struct RarevoveMedalItemLineData : ExchangeItem {
    FIELDS_OF(ExchangeItem, excItemId, requirement, order)

    static RarevoveMedalItemLineData Create(const JSONElement& elem);

    int excItemId = 0;
    int requirement = 0;  // medals for a unit
    int order = 0;
};

/// What the comic's medals buy.
struct RarevoveMedalData {
    static constexpr int FEATURE_ID = 204;
    static constexpr int EXT_TYPE = 204001;

    void Deserialize(const JSONElement& elem);

    std::string version;  // for the address of its news
    int medal = 0;        // that the player has
    std::vector<RarevoveMedalItemLineData> itemList;
};

}  // namespace game
