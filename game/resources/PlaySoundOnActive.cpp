/*
 * Restarts the effect on enabling: a sound still playing under the key is stopped without a fade
 * first.
 */
#include "game/resources/PlaySoundOnActive.h"

#include "game/resources/SoundManager.h"

namespace game {

COMPONENT(PlaySoundOnActive)

void PlaySoundOnActive::OnEnable() {
    const auto& sound = SoundManager::I();
    if (!sound) return;
    sound->StopSE_Force(m_soundKey, 0);
    sound->PlaySE(m_soundKey);
}

}  // namespace game
