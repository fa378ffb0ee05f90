/*
 * Copies the switches of a reply's settings object straight into the shared
 * SaveData::SystemSaveData, then tells the one listener. Only memory changes here; storing them
 * takes a call to SaveData::Save.
 */
#include "game/data/UserSaveDataParser.h"

#include "game/app/Debug.h"
#include "game/data/SaveData.h"

namespace game {

UserSaveDataParser& UserSaveDataParser::order() {
    static UserSaveDataParser instance;
    return instance;
}

void UserSaveDataParser::parse(const JSONElement& jsonElement) {
    if (const JSONElement settings = jsonElement.getElement(Setting::KEY_NAME)) {
        m_settings.parse(settings);
    }
    if (m_callbackOnUpdated) m_callbackOnUpdated(*this);
}

void UserSaveDataParser::Setting::parse(const JSONElement& jsonRoot) {
    Debug::Log("Setting.parse()");
    auto read = [&](const char* key, bool& on) {
        // A missing key leaves its switch alone. Any value but "off" turns it on, even an empty
        // text.
        if (jsonRoot.ContainsKey(key)) on = jsonRoot.getValueString(key) != "off";
    };
    read("bgm", SaveData::SystemSaveData.BGEnabled);
    read("sound", SaveData::SystemSaveData.SEEnabled);
    read("vibrate", SaveData::SystemSaveData.VibrateEnabled);
}

}  // namespace game
