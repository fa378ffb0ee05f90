/*
 * Streams clips to OpenAL. A background thread opens the device and leaves the result in Opening,
 * where Ready picks it up and creates the context. After that, Step passes on the pause and drops
 * finished voices, and Feed refills each voice's queue from its SoundReader. Step has to come
 * first in a frame, because Feed starts sources according to the pause state that Step stored.
 */
#include "engine/sound/Loudspeaker.h"

#include <AL/al.h>
#include <AL/alext.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <condition_variable>
#include <mutex>
#include <thread>

#include "engine/core/Log.h"
#include "engine/sound/SoundReader.h"

namespace engine {

namespace {

constexpr int BuffersInASecond = 8;
constexpr int Buffers = 2 * BuffersInASecond;  // two seconds ahead, for when a scene loads
// Spreads the unpacking: at 3 buffers a frame, a new voice fills its 16 in 6 frames instead of
// decoding two seconds at once.
constexpr int BuffersInAFrame = 3;

/// Of all outputs, each with a zero behind it.
std::string DeviceNames() {
    const ALCchar* const names = alcGetString(nullptr, ALC_ALL_DEVICES_SPECIFIER);
    // The list ends with an empty name, which stops the loop. A null list gives an empty string.
    const ALCchar* end = names;
    while (end && *end) end += std::char_traits<ALCchar>::length(end) + 1;
    return {names, end};
}

}  // namespace

// Shared by the Loudspeaker and its thread, so it lives until both have let go. The mutex guards
// device, done and abandoned.
struct Loudspeaker::Opening {
    void Run();

    std::mutex mutex;
    std::condition_variable left;
    ALCdevice* device = nullptr;
    bool done = false;  // there is news for Ready
    bool abandoned = false;
};

/// While there is none, it opens again only what has changed: each failure prints error lines.
void Loudspeaker::Opening::Run() {
    constexpr std::chrono::seconds BetweenLooks{3};
    std::string names = DeviceNames();
    for (;;) {
        // Opened without the lock, as this can take long and Ready would have to wait for it in
        // the middle of a frame.
        ALCdevice* const opened = alcOpenDevice(nullptr);
        std::unique_lock lock(mutex);
        // The Loudspeaker went away during the opening and never saw this device, so it has to be
        // closed here.
        if (abandoned && opened) alcCloseDevice(opened);
        if (abandoned) return;
        device = opened;
        done = true;
        if (opened) return;
        for (const std::string before = names; names == before;) {
            if (left.wait_for(lock, BetweenLooks, [this] { return abandoned; })) return;
            // Asking for the names may be slow too, so Ready and the destructor can have the lock
            // meanwhile.
            lock.unlock();
            names = DeviceNames();
            lock.lock();
        }
    }
}

struct Loudspeaker::Voice {
    Voice(int voice, const AudioClip& clip) : number(voice), reader(clip.File()) {
        alGenSources(1, &source);
        alGenBuffers(Buffers, all.data());
        free.assign(all.begin(), all.end());
    }
    ~Voice() {
        alSourceStop(source);
        // OpenAL refuses to delete buffers that are still attached to a source, so the source lets
        // go of them first.
        alSourcei(source, AL_BUFFER, 0);
        alDeleteSources(1, &source);
        alDeleteBuffers(Buffers, all.data());
    }

    int State() const {
        ALint state = AL_STOPPED;
        alGetSourcei(source, AL_SOURCE_STATE, &state);
        return state;
    }

    int number;
    SoundReader reader;
    ALuint source = 0;
    std::array<ALuint, Buffers> all{};
    std::vector<ALuint> free;
    bool ending = false;
};

Loudspeaker::Loudspeaker() : m_opening(std::make_shared<Opening>()) {
    // Detached, so that the destructor needn't wait for a device that doesn't answer.
    std::thread([opening = m_opening] { opening->Run(); }).detach();
}

Loudspeaker::~Loudspeaker() {
    // Deleting sources and buffers needs the current context, so the voices go before it. The
    // context in turn goes before its device.
    m_voices.clear();
    const std::lock_guard lock(m_opening->mutex);
    m_opening->abandoned = true;
    m_opening->left.notify_all();
    if (m_context) {
        alcMakeContextCurrent(nullptr);
        alcDestroyContext(m_context);
    }
    if (m_opening->device) alcCloseDevice(m_opening->device);
}

bool Loudspeaker::Ready() {
    if (m_context) return true;
    const std::lock_guard lock(m_opening->mutex);
    // Takes each piece of news once, so a failure is logged once and not in every frame.
    if (!std::exchange(m_opening->done, false)) return false;
    if (m_opening->device) m_context = alcCreateContext(m_opening->device, nullptr);
    if (!m_context) {
        Log::Info("no loudspeaker on this machine: the game is silent until there is one");
        return false;
    }
    return alcMakeContextCurrent(m_context);
}

bool Loudspeaker::IsGone() const {
    ALCint connected = ALC_TRUE;
    if (m_context) alcGetIntegerv(m_opening->device, ALC_CONNECTED, 1, &connected);
    return !connected;
}

Loudspeaker::Voice* Loudspeaker::Find(int voice) {
    const auto found = std::ranges::find_if(
        m_voices, [voice](const auto& candidate) { return candidate->number == voice; });
    return found == m_voices.end() ? nullptr : found->get();
}

int Loudspeaker::Start(const AudioClip& clip, double fromSecond) {
    m_voices.push_back(std::make_unique<Voice>(++m_lastVoice, clip));
    if (fromSecond > 0) m_voices.back()->reader.Seek(fromSecond);
    return m_lastVoice;
}

void Loudspeaker::Feed(int number, float volume, float pitch, bool loop) {
    Voice* voice = Find(number);
    if (!voice) return;
    alSourcef(voice->source, AL_GAIN, std::max(volume, 0.0f));
    alSourcef(voice->source, AL_PITCH, pitch);

    ALint played = 0;
    alGetSourcei(voice->source, AL_BUFFERS_PROCESSED, &played);
    const size_t first = voice->free.size();
    // Makes room behind the buffers that are free already; OpenAL writes the names of the played
    // ones there.
    voice->free.resize(first + static_cast<size_t>(played));
    alSourceUnqueueBuffers(voice->source, played, voice->free.data() + first);

    SoundReader& reader = voice->reader;
    const int rate = reader.Rate();
    const int wanted = std::max(rate / BuffersInASecond, 1);
    for (int i = 0; i < BuffersInAFrame && !voice->free.empty(); ++i) {
        const std::vector<int16_t>* samples = &reader.Read(wanted);
        // At the end of a looping clip, goes on from its start in the next buffer. If that read is
        // empty too, the clip has no samples and the loop below it ends.
        if (samples->empty() && loop) {
            reader.Seek(0);
            samples = &reader.Read(wanted);
        }
        if (samples->empty()) break;
        const ALuint buffer = voice->free.back();
        voice->free.pop_back();
        alBufferData(buffer, AL_FORMAT_STEREO16, samples->data(),
                     static_cast<ALsizei>(samples->size() * sizeof(int16_t)), rate);
        alSourceQueueBuffers(voice->source, 1, &buffer);
    }
    // Also after a frame so long that the voice ran dry.
    const bool waiting = voice->free.size() < voice->all.size();
    // Starts a voice only once something is queued. A new voice gets here in its first Feed.
    if (waiting && !m_paused && voice->State() != AL_PLAYING) alSourcePlay(voice->source);
}

void Loudspeaker::Stop(int number) {
    std::erase_if(m_voices, [number](const auto& voice) { return voice->number == number; });
}

void Loudspeaker::LetEnd(int number) {
    if (Voice* voice = Find(number)) voice->ending = true;
}

void Loudspeaker::Step(bool paused) {
    if (std::exchange(m_paused, paused) != paused) {
        for (const auto& voice : m_voices) {
            if (paused) {
                alSourcePause(voice->source);
            } else if (voice->State() == AL_PAUSED) {
                alSourcePlay(voice->source);
            }
        }
    }
    // A paused voice may still have sound left, so it stays until it has been resumed and has run
    // out.
    std::erase_if(m_voices, [](const auto& voice) {
        return voice->ending && voice->State() != AL_PLAYING && voice->State() != AL_PAUSED;
    });
}

}  // namespace engine
