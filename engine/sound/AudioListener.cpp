/*
 * Counts the enabled listeners in the Sound service and passes the global pause and volume on to
 * it, so a listener keeps no state of its own.
 */
#include "engine/sound/AudioListener.h"

#include "engine/core/ClassInfo.h"
#include "engine/sound/Sound.h"

namespace engine {

COMPONENT(AudioListener)

void AudioListener::OnEnable() {
    ++World::Get<Sound>().m_listeners;
}

void AudioListener::OnDisable() {
    --World::Get<Sound>().m_listeners;
}

bool AudioListener::Paused() {
    return World::Get<Sound>().m_paused;
}

void AudioListener::SetPaused(bool paused) {
    World::Get<Sound>().m_paused = paused;
}

void AudioListener::SetVolume(float volume) {
    World::Get<Sound>().m_volume = volume;
}

}  // namespace engine
