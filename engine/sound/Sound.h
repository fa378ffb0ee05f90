#pragma once

#include <array>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/World.h"
#include "engine/sound/AudioPlayer.h"

namespace engine {

class Loudspeaker;

/// Plays what AudioPlayers ask for. It is silent until whoever has a window opens the loudspeaker,
/// and while the machine has none. Nothing else depends on that.
class Sound : public Service {
public:
    Sound();
    ~Sound() override;

    /// Returns at once: sounds that play by then are heard from where they are.
    void OpenLoudspeaker();

    float Volume(MixerGroup group) const { return m_volumes[static_cast<size_t>(group)]; }
    void SetVolume(MixerGroup group, float volume) {
        m_volumes[static_cast<size_t>(group)] = volume;
    }

    /// Hears of each sound that starts, and of its end with none, whether it is heard or not.
    std::function<void(const AudioClip& clip, std::optional<float> volume)> onChange;

private:
    friend class AudioListener;
    friend class AudioPlayer;

    struct Play {
        Ref<AudioPlayer> player;
        Ref<AudioClip> clip;
        bool once;
        float scale;          // of the volume
        double position = 0;  // in the clip, in seconds
        int voice = 0;        // names it to the loudspeaker; 0 until it is heard
    };

    void Start(AudioPlayer& player, const Ref<AudioClip>& clip, bool once, float scale);
    void Stop(const AudioPlayer& player);
    template <class Condition>
    void StopIf(Condition condition);
    bool Playing(const AudioPlayer& player) const;
    void Tell(const Play& play, std::optional<float> volume = {}) const;
    void Advance();  // the clocks
    void Update();   // the loudspeaker

    std::vector<Play> m_plays;
    std::array<float, 2> m_volumes{1, 1};
    int m_listeners = 0;  // enabled ones
    float m_volume = 1;
    bool m_paused = false;
    std::unique_ptr<Loudspeaker> m_loudspeaker;
};

}  // namespace engine
