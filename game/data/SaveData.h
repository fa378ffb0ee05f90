#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "game/app/Property.h"
#include "game/data/SerializeHelper.h"

namespace game {

/// The player's settings: what sounds and what vibrates. The host sends them with each visit.
class SaveData {
public:
    static constexpr int SYSTEM_SAVEDATA_VERSION = 10;

    INNER_ENUM(TRACK_RECORD, NONE = -1, MASTER, FIRST, SECOND, THIRD, FOURTH, FIFTH, SIXTH, SEVENTH,
               EIGHTH, NINTH, TENTH, MAX_NUM)

    struct SystemSaveField {
        FIELDS(CustomSaveDataVersion, BGEnabled, SEEnabled, VibrateEnabled, UserName,
               CurrentRankingPoint, TrackRecord, RegisterFlag, OldPlayDate, IsBattingSkip)

        std::string CustomSaveDataVersion;  // the custom record that was saved with it
        bool BGEnabled = true;
        bool SEEnabled = true;
        bool VibrateEnabled = true;
        std::string UserName;
        int CurrentRankingPoint = 0;
        TRACK_RECORD TrackRecord = TRACK_RECORD::NONE;
        bool RegisterFlag = false;
        int64_t OldPlayDate = -62135596800;  // Unix seconds; none yet: the first day of year 1
        bool IsBattingSkip = false;
    };
    static SystemSaveField SystemSaveData;

    static std::string CreateSystemSaveDataKey() {
        return "SystemSaveData_" + std::to_string(SYSTEM_SAVEDATA_VERSION);
    }
    static std::string CreateCustomSaveDataKey() { return "SaveData_" + Property::SAVE_VERSION(); }

    static void Save() { Write("Save"); }
    /// With a record of the caller's own. Builds of another save version won't find it.
    template <class T>
    static void Save(const T& custom_savedata) {
        SerializeHelper::Serialize(CreateCustomSaveDataKey(), custom_savedata);
        Write("Save<T>");
    }

    static void Load() { Read("Load"); }  // keeps the current settings when none are stored
    template <class T>
    static std::optional<T> Load() {
        Read("Load<T>");
        if (!IsCustomVersion()) return std::nullopt;
        return SerializeHelper::Deserialize<T>(CreateCustomSaveDataKey());
    }

private:
    static void Write(const char* operation);  // for the debug log
    static void Read(const char* operation);
    static bool IsCustomVersion();
};

}  // namespace game
