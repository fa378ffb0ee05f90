#pragma once

#include <string>

namespace game {

/// Saved settings that nobody should read off the device: their names are digests, their values are
/// encrypted. The build fixes the key, see PREFS_KEY in CMakeLists.txt.
class CryptoPrefs {
public:
    static void SetString(const std::string& key, const std::string& val);
    static void SetInt(const std::string& key, int val);
    static void SetFloat(const std::string& key, float val);

    // The default for an entry that isn't there, and for a text that is no number. An entry that
    // can't be decrypted throws std::runtime_error.

    static std::string GetString(const std::string& key, const std::string& defaultValue);
    static int GetInt(const std::string& key, int defaultValue);
    static float GetFloat(const std::string& key, float defaultValue);

    static bool HasKey(const std::string& key);
    static void DeleteKey(const std::string& key);
    static void DeleteAll();  // plain settings too
    static void Save();
};

}  // namespace game
