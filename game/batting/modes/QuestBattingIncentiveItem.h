#pragma once

#include <string>

#include "game/data/JSONElement.h"

namespace game {

/// An item that batting has brought.
struct QuestBattingIncentiveItem {
    // Both read up to the first missing key; false with an error line for that one.
    bool SetDataByJSON(const JSONElement& json);
    bool SetDataByJSONForEventTeam(const JSONElement& json);

    int Id = 0;
    std::string Name;
    int Count = 0;
    std::string ImageUrl;
};

}  // namespace game
