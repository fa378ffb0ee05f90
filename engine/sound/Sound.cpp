/*
 * Keeps a list of playing sounds whose clocks run on frame time, apart from the loudspeaker. At
 * the beginning of a frame Advance moves the clocks and ends or loops each sound; late in the
 * frame Update brings the loudspeaker in line, giving a voice to any sound that lacks one. This
 * way Playing and onChange work the same without any output.
 */
#include "engine/sound/Sound.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/sound/Loudspeaker.h"

namespace engine {

namespace {

float SafePitch(const AudioPlayer& player) {
    // Above 0, so that a clock always moves forward and OpenAL accepts the pitch.
    return std::clamp(player.pitch, 0.01f, 100.0f);
}

}  // namespace

Sound::Sound() {
    World::At(Phase::Begin, [this] { Advance(); });
    World::At(Phase::Late, [this] { Update(); });
}

Sound::~Sound() = default;

void Sound::OpenLoudspeaker() {
    if (!m_loudspeaker) m_loudspeaker = std::make_unique<Loudspeaker>();
}

void Sound::Start(AudioPlayer& player, const Ref<AudioClip>& clip, bool once, float scale) {
    // A player has one main sound at a time: a new one replaces it, while those from PlayOnce go
    // on.
    if (!once) StopIf([&](const Play& play) { return play.player.Get() == &player && !play.once; });
    m_plays.push_back({&player, clip, once, scale});
    Tell(m_plays.back(), player.volume * scale);
}

void Sound::Tell(const Play& play, std::optional<float> volume) const {
    if (onChange && play.clip) onChange(*play.clip, volume);
}

void Sound::Stop(const AudioPlayer& player) {
    StopIf([&](const Play& play) { return play.player.Get() == &player; });
}

template <class Condition>
void Sound::StopIf(Condition condition) {
    std::erase_if(m_plays, [&](const Play& play) {
        if (!condition(play)) return false;
        if (play.voice) m_loudspeaker->Stop(play.voice);
        Tell(play);
        return true;
    });
}

bool Sound::Playing(const AudioPlayer& player) const {
    return std::ranges::any_of(
        m_plays, [&](const Play& play) { return play.player.Get() == &player && play.clip; });
}

void Sound::Advance() {
    if (m_paused) return;
    // Must come first, as the loop below follows both references.
    StopIf([](const Play& play) { return !play.clip || !play.player; });  // gone while it played
    std::erase_if(m_plays, [this](Play& play) {
        play.position += Time::RealDelta() * SafePitch(*play.player);
        const double length = play.clip->Length();
        // Half a millisecond, so that sums of frame times end when their clip does.
        if (play.position < length - 0.0005) return false;
        if (!play.once && play.player->loop && length > 0) {
            // Keeps what ran over: a clip of 2 seconds at position 2.03 goes on at 0.03.
            play.position = std::fmod(play.position, length);
            return false;
        }
        // Not Stop, which would cut off what is still queued.
        if (play.voice) m_loudspeaker->LetEnd(play.voice);
        Tell(play);
        return true;
    });
}

void Sound::Update() {
    if (m_loudspeaker && m_loudspeaker->IsGone()) {
        // The numbers belong to the lost loudspeaker. With 0, each sound gets a new voice at its
        // current position once the next one is ready.
        for (Play& play : m_plays) play.voice = 0;
        m_loudspeaker.reset();
        OpenLoudspeaker();
    }
    if (!m_loudspeaker || !m_loudspeaker->Ready()) return;
    m_loudspeaker->Step(m_paused);
    for (Play& play : m_plays) {
        if (!play.clip) continue;
        if (!play.voice) play.voice = m_loudspeaker->Start(*play.clip, play.position);
        const AudioPlayer& player = *play.player;
        // Without a listener, voices are still fed at volume 0, so they stay in step.
        const float heard = m_listeners > 0 ? m_volume * Volume(player.group) : 0;
        m_loudspeaker->Feed(play.voice, heard * player.volume * play.scale, SafePitch(player),
                            player.loop && !play.once);
    }
}

}  // namespace engine
