#pragma once

#include <AL/alc.h>

#include <memory>
#include <vector>

#include "engine/sound/AudioClip.h"

namespace engine {

/// The machine's sound output. Voices unpack their clips a bit ahead, a little in each frame.
class Loudspeaker {
public:
    /// Opens the device in the background: some take their time, or never answer. Where there is
    /// none, it waits for one.
    Loudspeaker();
    ~Loudspeaker();
    Loudspeaker(const Loudspeaker&) = delete;

    bool Ready();  // the device is open
    /// It was, and has been taken away: headphones were switched off. Another Loudspeaker finds
    /// what is left.
    bool IsGone() const;

    /// A new voice's number. It is heard from its first Feed on.
    int Start(const AudioClip& clip, double fromSecond);
    /// Once a frame for each voice.
    void Feed(int voice, float volume, float pitch, bool loop);
    void Stop(int voice);
    /// It may finish what it has left: the loudspeaker lags a little behind the frames.
    void LetEnd(int voice);
    /// Once a frame, before the voices are fed.
    void Step(bool paused);

private:
    struct Opening;
    struct Voice;

    Voice* Find(int voice);

    std::shared_ptr<Opening> m_opening;
    ALCcontext* m_context = nullptr;
    std::vector<std::unique_ptr<Voice>> m_voices;
    int m_lastVoice = 0;
    bool m_paused = false;
};

}  // namespace engine
