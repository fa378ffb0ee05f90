/*
 * Holds one reply about events; the user is not in FIELDS because Deserialize reads it by itself.
 */
#pragma once

#include <vector>

#include "game/net/CommonData.h"

namespace game {

class JSONElement;

struct EventInfoTopData {
    FIELDS(eventList, menuData)

    void Deserialize(const JSONElement& element);

    CommonData::User user;
    std::vector<CommonData::EventData> eventList;
    CommonData::MenuData menuData;
};

}  // namespace game
