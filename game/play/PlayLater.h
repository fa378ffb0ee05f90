#pragma once

#include <string>

#include "game/app/App.h"
#include "game/app/SoundCalls.h"

namespace game {

/// Plays a sound effect after that time on the clock of the game, unless the scene has been left.
inline void PlayLater(Component& owner, const std::string& sound, float milliseconds) {
    App::SetTimeout(Bind(&owner, [sound] { SoundCalls::RestartSE(sound); }), milliseconds);
}

}  // namespace game
