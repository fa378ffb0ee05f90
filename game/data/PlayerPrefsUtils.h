#pragma once

#include <exception>
#include <optional>
#include <string>

#include "engine/files/Settings.h"
#include "game/data/JSONSerializer.h"

namespace game {

/// Records as plain saved settings, in readable JSON. Settings::Flush makes them safe.
class PlayerPrefsUtils {
public:
    template <class T>
    static void SetObject(const std::string& key, const T& obj) {
        Settings::SetText(key, JSONSerializer::Serialize(obj));
    }
    /// None when nothing is stored there, or nothing that can be read.
    template <class T>
    static std::optional<T> GetObject(const std::string& key) {
        if (!Settings::Has(key)) return std::nullopt;
        return Read<T>(key, Settings::GetText(key));
    }

    template <class T>
    static std::optional<T> Read(const std::string& key, const std::string& json) {
        try {
            return JSONSerializer::Deserialize<T>(json);
        } catch (const std::exception& error) {
            Log::Warning("the setting {} can't be read: {}", key, error.what());
            return std::nullopt;
        }
    }
};

}  // namespace game
