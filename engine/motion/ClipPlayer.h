#pragma once

#include <deque>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Component.h"
#include "engine/motion/ClipBinding.h"

namespace engine {

/// Plays clips, one at a time, on its node and those below it.
///
/// Clips run on game time. They move on after the frame hooks and before the routines of a frame,
/// so that a routine that waited for a clip's length finds it ended, its last event called. Once a
/// clip has ended it leaves its last values in place and writes no more.
class ClipPlayer : public Component {
public:
    /// One of its clips, and where that stands.
    struct State {
        Ref<Clip> clip;
        double time = 0;  // may be set: the clip goes on from there, skipping events before it
        float speed = 1;  // stays for later plays
        bool loops = false;

        const std::string& Name() const { return clip->Name(); }
        float Length() const { return clip->Length(); }  // in seconds, at speed 1
        /// An event for this player only. Those of the file reach all players of the clip.
        void AddEvent(Clip::Event event);

        std::vector<Clip::Event> events;  // in order of time
        double reached = 0;               // up to here, events have been called
        size_t nextEvent = 0;
        bool complained = false;
    };

    void OnEnable() override;
    void OnDisable() override;

    /// From its start, also when it plays already; without a name the default clip. The first pose
    /// shows in the same frame. On an inactive node it starts with the activation. False when it
    /// has no such clip.
    bool Play(std::string_view clip = {});
    /// Plays it when the current one has ended, or now if none plays.
    bool Queue(std::string_view clip);
    void Stop();  // everything stays where it is
    void Stop(std::string_view clip);
    /// Writes the pose of a clip at its time, whether it plays or not.
    void Sample(std::string_view clip);

    bool Playing() const { return m_current >= 0; }
    bool Playing(std::string_view clip) const;
    /// For a routine, until nothing plays:
    ///     m_Player->Play("Open");
    ///     co_await m_Player->Ended();
    Wait Ended() const;
    /// Null when it has no such clip.
    State* Find(std::string_view clip);
    /// The first clip whose name ends so, in whatever letter case.
    State* FindEnding(std::string_view ending);
    std::deque<State>& States();  // in the order of `clips`

    FIELDS(clips, clip, playAutomatically)

    std::vector<Ref<Clip>> clips;
    Ref<Clip> clip;  // the default one
    bool playAutomatically = true;

private:
    friend class MotionRunner;

    int IndexOf(std::string_view clip);
    void Start(int index);
    void Write(State& state);
    void Advance();
    void ShowFirstPose();
    static void FollowJump(State& state);
    bool CallEvents(State& state, double until);  // false when one stopped or started a clip

    std::deque<State> m_states;
    ClipBinding m_binding;
    int m_current = -1;
    int m_queued = -1;
    int m_startFrame = 0;
    int m_play = 0;  // counts plays: an event may have started another one
    bool m_fresh = false;
};

}  // namespace engine
