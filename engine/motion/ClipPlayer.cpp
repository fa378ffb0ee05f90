/*
 * Moves one clip at a time along game time, writes its pose and sends its events. Start only
 * resets and marks a clip; ShowFirstPose then writes the opening pose, and Advance takes over in a
 * later frame. States keeps one record for each entry of `clips`, and m_current and m_queued are
 * indices into those records. Start and Stop raise m_play, which lets CallEvents notice that a
 * receiver has changed what plays.
 */
#include "engine/motion/ClipPlayer.h"

#include <algorithm>
#include <limits>

#include "engine/core/ClassInfo.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/core/Time.h"
#include "engine/motion/MotionRunner.h"

namespace engine {

void ClipPlayer::State::AddEvent(Clip::Event event) {
    const auto place = std::ranges::upper_bound(events, event.time, {}, &Clip::Event::time);
    // nextEvent must go on naming the same event. With nextEvent 2, an insertion at 1 moves it to
    // 3 and the new event waits for another pass; an insertion at 2 makes the new event the next
    // one.
    if (place - events.begin() < static_cast<std::ptrdiff_t>(nextEvent)) ++nextEvent;
    events.insert(place, std::move(event));
}

void ClipPlayer::OnEnable() {
    // Stop clears m_current on disabling, so a clip is current here only if Play was called while
    // the player wasn't running. Start left it off the runner's list then, so it is started again.
    if (m_current >= 0)
        Start(m_current);
    else if (playAutomatically && clip)
        Play();
}

void ClipPlayer::OnDisable() {
    Stop();
}

std::deque<ClipPlayer::State>& ClipPlayer::States() {
    // `clips` may change at any time, even while one of them plays.
    if (m_current >= std::ssize(clips)) Stop();
    m_states.resize(clips.size());
    for (size_t i = 0; i < clips.size(); ++i) {
        if (m_states[i].clip == clips[i]) continue;
        // A replaced clip loses its time, speed and added events along with the old state. If it
        // was playing, the new clip goes on from 0, and Write binds it because the bound clip
        // differs.
        m_states[i] = {.clip = clips[i]};
        if (!clips[i]) continue;
        m_states[i].loops = clips[i]->Loops();
        m_states[i].events = clips[i]->Events();
    }
    return m_states;
}

int ClipPlayer::IndexOf(std::string_view name) {
    const auto& states = States();
    const auto found = std::ranges::find_if(
        states, [name](const State& state) { return state.clip && state.Name() == name; });
    return found == states.end() ? -1 : static_cast<int>(found - states.begin());
}

ClipPlayer::State* ClipPlayer::Find(std::string_view name) {
    const int index = IndexOf(name);
    return index < 0 ? nullptr : &m_states[index];
}

ClipPlayer::State* ClipPlayer::FindEnding(std::string_view ending) {
    const std::string wanted = ToUpper(ending);
    for (State& state : States()) {
        if (state.clip && ToUpper(state.Name()).ends_with(wanted)) return &state;
    }
    return nullptr;
}

bool ClipPlayer::Play(std::string_view name) {
    // A default clip that isn't among `clips` makes Play fail; it doesn't fall back to the first
    // one.
    if (name.empty() && clip) name = clip->Name();  // otherwise the first is the default one
    const int index = !name.empty() ? IndexOf(name) : States().empty() ? -1 : 0;
    if (index < 0) return false;
    m_queued = -1;
    Start(index);
    return true;
}

bool ClipPlayer::Queue(std::string_view name) {
    if (m_current < 0) return Play(name);
    const int index = IndexOf(name);
    if (index >= 0) m_queued = index;
    return index >= 0;
}

bool ClipPlayer::Playing(std::string_view name) const {
    return m_current >= 0 && m_states[m_current].clip && m_states[m_current].Name() == name;
}

Wait ClipPlayer::Ended() const {
    return Until([player = Ref(this)] { return !player || !player->Playing(); });
}

void ClipPlayer::Stop() {
    m_current = m_queued = -1;
    m_fresh = false;
    ++m_play;
}

void ClipPlayer::Stop(std::string_view name) {
    if (Playing(name)) Stop();
}

void ClipPlayer::Sample(std::string_view name) {
    if (State* state = Find(name)) Write(*state);
}

void ClipPlayer::Start(int index) {
    State& state = m_states[index];
    state.time = state.reached = 0;
    state.nextEvent = 0;
    m_current = index;
    m_binding = {};  // nodes may have come and gone
    m_startFrame = Time::Frame();
    m_fresh = true;
    ++m_play;
    if (Running()) World::Get<MotionRunner>().clips.Add(*this);
}

void ClipPlayer::Write(State& state) {
    if (!state.clip) return;
    if (m_binding.Bound() != state.clip) {
        const std::string missing = m_binding.Bind(state.clip, Owner());
        // The exchange runs only when something is missing, so a state warns once, however often
        // sampling other clips makes it bind again.
        if (!missing.empty() && !std::exchange(state.complained, true)) {
            Log::Warning("{}: clip {}: {}", Owner().Path(), state.Name(), missing);
        }
    }
    m_binding.Write(static_cast<float>(state.time));
}

void ClipPlayer::ShowFirstPose() {
    // m_fresh implies a current clip: Start sets both, Stop clears both, and Advance clears
    // m_fresh before it can end a clip. Hence the index below needs no check.
    if (!std::exchange(m_fresh, false)) return;
    State& state = m_states[m_current];
    FollowJump(state);
    Write(state);
    CallEvents(state, state.time);
}

void ClipPlayer::Advance() {
    if (m_current < 0 || !Running() || m_startFrame == Time::Frame()) return;
    m_fresh = false;
    State& state = m_states[m_current];
    if (!state.clip) return Stop();
    FollowJump(state);

    const double length = state.Length();
    double time = state.time + Time::Delta() * state.speed;
    const bool ends = !state.loops && time >= length;
    int passes = 0;
    if (ends) time = length;
    if (time > length && length > 0) {
        constexpr double MostPasses = 100;  // a file may hold a clip of no length to speak of
        // One less than the rounded-up count, so that an exact end stays at the end. With length
        // 2, time 5 gives 2 passes and time 1, while time 4 gives 1 pass and time 2. The cap
        // limits only the rounds of events, not the time.
        const double whole = std::ceil(time / length) - 1;
        passes = static_cast<int>(std::min(whole, MostPasses));
        time = std::clamp(time - whole * length, 0.0, length);
    }
    state.time = state.reached = time;
    Write(state);

    // Whatever an event does to this player holds: nothing more of this pass follows it.
    for (; passes > 0; --passes) {
        if (!CallEvents(state, length)) return;
        state.nextEvent = 0;
    }
    if (!ends) {
        CallEvents(state, time);
        return;
    }
    // Cleared before the last events go out, so that a receiver finds the player idle and may
    // start a clip. If one does, CallEvents returns false and the queued clip is dropped. The
    // infinite limit also lets events behind the clip's end happen.
    m_current = -1;
    const int next = std::exchange(m_queued, -1);
    if (CallEvents(state, std::numeric_limits<double>::infinity()) && next >= 0) Start(next);
}

/// Events that the caller's new time leaves out don't happen.
void ClipPlayer::FollowJump(State& state) {
    if (state.time == state.reached) return;
    // An event exactly at the new time still happens: after a jump from 1 to 3, one at 2 is
    // skipped and one at 3 comes next.
    const auto next = std::ranges::lower_bound(state.events, state.time, {}, &Clip::Event::time);
    state.nextEvent = next - state.events.begin();
    state.reached = state.time;
}

bool ClipPlayer::CallEvents(State& state, double until) {
    const int play = m_play;
    while (state.nextEvent < state.events.size() && state.events[state.nextEvent].time <= until) {
        // Copied and counted before sending, since the receiver may call AddEvent, which can move
        // the vector's contents and shift nextEvent.
        const Clip::Event event = state.events[state.nextEvent++];
        Owner().Send(event.call, event.argument, Receiver::Needed);
        if (play != m_play) return false;
    }
    return true;
}

COMPONENT(ClipPlayer)

}  // namespace engine
