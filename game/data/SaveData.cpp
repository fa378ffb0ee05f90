#include "game/data/SaveData.h"

#include "game/app/Debug.h"
#include "game/app/NetCalls.h"

namespace game {

FILL_CALLS(NetCalls::VibrateEnabled = [] { return SaveData::SystemSaveData.VibrateEnabled; })

SaveData::SystemSaveField SaveData::SystemSaveData;

void SaveData::Save() {
    Debug::LogWarning("Save");
    SystemSaveData.CustomSaveDataVersion = CreateCustomSaveDataKey();
    SerializeHelper::Serialize(CreateSystemSaveDataKey(), SystemSaveData);
    Settings::Flush();
}

void SaveData::Load() {
    Debug::LogWarning("Load");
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
