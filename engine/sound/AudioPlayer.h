#pragma once

#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "engine/sound/AudioClip.h"

namespace engine {

/// Each group has a volume of its own: see Sound.
ENUM(MixerGroup, Effects, Music)

/// Plays sounds, all heard alike wherever the node is. Changes of its fields are heard at once.
/// They end with its node, and when it is deactivated.
class AudioPlayer : public Component {
public:
    void OnDisable() override;

    void Play();  // its clip, from the start
    /// Beside what plays already, at the player's volume times the scale. Never loops.
    void PlayOnce(const Ref<AudioClip>& sound, float volumeScale = 1);
    void Stop();  // all of its sounds
    /// Follows the frames, not the loudspeaker: runs with the same frames give the same answers.
    bool Playing() const;

    Ref<AudioClip> clip;
    float volume = 1;
    float pitch = 1;  // 2: an octave higher, and twice as fast
    bool loop = false;
    MixerGroup group = MixerGroup::Effects;

    FIELDS(clip, volume, pitch, loop, group)

private:
    void Start(const Ref<AudioClip>& sound, bool once, float volumeScale);
};

}  // namespace engine
