/*
 * Forwards a player's requests to the Sound service, which keeps the list of what plays; the
 * player itself holds only settings. Both ways to play meet in Start, which turns inactive players
 * away.
 */
#include "engine/sound/AudioPlayer.h"

#include "engine/core/ClassInfo.h"
#include "engine/core/Log.h"
#include "engine/sound/Sound.h"

namespace engine {

COMPONENT(AudioPlayer)

void AudioPlayer::OnDisable() {
    Stop();
}

void AudioPlayer::Play() {
    Start(clip, false, 1);
}

void AudioPlayer::PlayOnce(const Ref<AudioClip>& sound, float volumeScale) {
    Start(sound, true, volumeScale);
}

void AudioPlayer::Start(const Ref<AudioClip>& sound, bool once, float volumeScale) {
    // Without a clip there is nothing to play, and no warning either.
    if (!sound) return;
    if (Enabled() && Owner().ActiveInTree()) {
        World::Get<Sound>().Start(*this, sound, once, volumeScale);
    } else {
        Log::Warning("{}: an inactive player can't play {}", Owner().Path(), sound->Name());
    }
}

void AudioPlayer::Stop() {
    World::Get<Sound>().Stop(*this);
}

bool AudioPlayer::Playing() const {
    return World::Get<Sound>().Playing(*this);
}

}  // namespace engine
