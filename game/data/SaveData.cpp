/*
 * Keeps the player's settings in one static record and stores or loads it whole, as text in
 * Settings.
 */
#include "game/data/SaveData.h"

#include "game/app/Debug.h"
#include "game/app/NetCalls.h"

namespace game {

FILL_CALLS(NetCalls::VibrateEnabled = [] { return SaveData::SystemSaveData.VibrateEnabled; })

SaveData::SystemSaveField SaveData::SystemSaveData;

void SaveData::Write(const char* operation) {
    Debug::LogWarning(operation);
    // Stamped before the record is stored, because IsCustomVersion compares the stamp after a
    // later load.
    SystemSaveData.CustomSaveDataVersion = CreateCustomSaveDataKey();
    SerializeHelper::Serialize(CreateSystemSaveDataKey(), SystemSaveData);
    Settings::Flush();
}

void SaveData::Read(const char* operation) {
    Debug::LogWarning(operation);
    // Text that can't be read gives none as well, so the settings are replaced whole or not at
    // all.
    if (const auto stored =
            SerializeHelper::Deserialize<SystemSaveField>(CreateSystemSaveDataKey()))
        SystemSaveData = *stored;
}

bool SaveData::IsCustomVersion() {
    if (SystemSaveData.CustomSaveDataVersion == CreateCustomSaveDataKey()) return true;
    if (!Property::release) Debug::LogError("Save Data Version is Defferent");
    return false;
}

}  // namespace game
