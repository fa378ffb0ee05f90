#pragma once

#include <string>
#include <vector>

#include "game/data/DataClassBase.h"

namespace game {

/// The sounds that the game can play, by the keys that callers use.
class SoundList : public DataClassBase {
public:
    INNER_ENUM(SOUND_TYPE, BGM = 0, SE, MAX_NUM)

    struct InnerClass {
        FIELDS(m_SoundType, m_Resident, m_SoundKey, m_AssetPath, m_Volume)

        SOUND_TYPE SoundType() const { return m_SoundType; }
        bool Resident() const { return m_Resident; }
        const std::string& SoundKey() const { return m_SoundKey; }
        const std::string& AssetPath() const { return m_AssetPath; }
        float Volume() const { return m_Volume; }

        SOUND_TYPE m_SoundType = SOUND_TYPE::BGM;
        bool m_Resident = false;  // comes with the program, not in a bundle
        std::string m_SoundKey;
        /// Resident: below content/resources/Sound/SE or BGM. Else: its name in the sound bundle.
        std::string m_AssetPath;
        float m_Volume = 1;
    };

    const std::vector<InnerClass>& Param() const { return m_Param; }

    FIELDS(DATA_VERSION, m_Param)

private:
    std::vector<InnerClass> m_Param;
};

}  // namespace game
