#pragma once

#include "engine/core/Component.h"

namespace engine {

/// The ear of the game: nothing is heard while none is enabled. More than one count as one.
class AudioListener : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

    // For all sounds

    static bool Paused();
    static void SetPaused(bool paused);
    static void SetVolume(float volume);
};

}  // namespace engine
