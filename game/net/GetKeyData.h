#pragma once

#include <vector>

#include "game/data/UtilJSON.h"

namespace game::EventWorld {

ENUM(KEY, NONE = 0, BRONZE, SILVER, GOLD)

/// A place for a key that opens the challenge world.
struct KeyData {
    FIELDS(type, min, used)

    KEY GetKeyType() const { return static_cast<KEY>(type); }

    int type = 0;       // of KEY; 0: empty
    int min = 0;        // how long it opens the world, in minutes
    bool used = false;  // the world is open with it now
};

/// A key was won.
struct GetKeyData {
    GetKeyData() = default;
    explicit GetKeyData(const JSONElement& element) { Deserialize(element); }
    void Deserialize(const JSONElement& element) {
        if (element.isObject()) UtilJSON::Deserialize<GetKeyData, KeyData>(*this, element);
    }

    FIELDS(getKey, keyData)

    KeyData getKey;
    std::vector<KeyData> keyData;  // as they were before; the first empty one takes the new key
};

}  // namespace game::EventWorld
