#pragma once

#include <string>

#include "game/app/Calls.h"

namespace game {

/// What the core needs of the sound manager.
struct SoundCalls {
    static inline void (*StopAll)() = [] {};
    static inline void (*PlayBGMById)(const std::string& id,
                                      float volumeRatio) = [](const std::string&, float) {};
    static inline void (*PlaySE)(const std::string& id, float volumeRatio) = [](const std::string&,
                                                                                float) {};
    static inline void (*StopSE)(const std::string& id, float fadeSeconds) = [](const std::string&,
                                                                                float) {};

    /// For effects that may still sound from the last time.
    static void RestartSE(const std::string& id) {
        StopSE(id, 0);
        PlaySE(id, 1);
    }
};

}  // namespace game
