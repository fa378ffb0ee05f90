#pragma once

#include "game/app/Debug.h"
#include "game/data/JSONElement.h"

namespace game {

/// False, with an error line that names the key, when the element hasn't got it.
inline bool HasKey(const JSONElement& json, const char* key) {
    if (json.isObject() && json.ContainsKey(key)) return true;
    Debug::LogError("json data failed: {}", key);
    return false;
}

}  // namespace game
