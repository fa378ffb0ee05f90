#pragma once

#include "engine/data/Cipher.h"
#include "game/data/PlayerPrefsUtils.h"

namespace game {

/// The same as PlayerPrefsUtils, but in a form that nobody edits by hand.
class SerializeHelper {
public:
    template <class T>
    static void Serialize(const std::string& prefKey, const T& serializableObject) {
        Settings::SetText(prefKey, ToBase64(JSONSerializer::Serialize(serializableObject)));
    }
    template <class T>
    static std::optional<T> Deserialize(const std::string& prefKey) {
        if (!Settings::Has(prefKey)) return std::nullopt;
        return PlayerPrefsUtils::Read<T>(prefKey,
                                         FromBase64(Settings::GetText(prefKey)).value_or(""));
    }
};

}  // namespace game
