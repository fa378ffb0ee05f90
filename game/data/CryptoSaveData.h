#pragma once

#include <exception>
#include <map>
#include <string>

#include "game/Game.h"
#include "game/app/Debug.h"
#include "game/data/JSONSerializer.h"

namespace game {

/// Records that CryptoPrefs saves as JSON. They stay in memory until Save writes them all.
class CryptoSaveData {
public:
    INNER_ENUM(Key, Language = 0, Sound, Test, Test_PlayerParam, Test_Environment, Test_UID,
               Account, Config, CommonSaveData, DevelopSaveData, InGame)

    template <class T>
    static void SetData(Key key, const T& data) {
        m_SaveDataString[ToText(key)] = JSONSerializer::Serialize(data);
    }
    /// A new record when there is none, or when it can't be read.
    template <class T>
    static T GetData(Key key) {
        try {
            if (HasKey(key)) return JSONSerializer::Deserialize<T>(GetString(key));
        } catch (const std::exception&) {  // its message may quote the record, which is secret
            Debug::LogWarning("{} can't be read: starting with a new record", ToText(key));
        }
        return T();
    }

    static bool HasKey(Key key);
    static void DeleteKey(Key key);
    static void DeleteAll();  // plain settings too
    static void Save();

private:
    static const std::string& GetString(Key key);

    static inline std::map<std::string, std::string> m_SaveDataString;
};

}  // namespace game
