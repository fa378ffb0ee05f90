#pragma once

#include <string_view>
#include <vector>

#include "engine/core/Component.h"
#include "engine/motion/Clip.h"

namespace engine {

// A staged show, written as nodes of a scene: below the sequence's node one node for each track,
// named as its stream, and below that one node for each clip of the track.
//
//     <node name="LastBall">
//         <node name="BatterAnimation_Whiff">
//             <AnimationTrack/>
//             <node><AnimationClip duration="2" clip="Motion/Batter/Whiff"/></node>
//         </node>
//     </node>

/// A stretch of time on a track. Derive from it to say what happens then.
class SequenceClip : public Component {
public:
    FIELDS(start, duration, blendIn, blendOut)

    float start = 0;  // all in seconds
    float duration = 1;
    float blendIn = 0;  // its weight grows from 0; where two clips overlap, they fade over
    float blendOut = 0;
};

/// Plays its clips on one target. Derive from it for a new kind of track.
class SequenceTrack : public Component {
public:
    struct Input {
        Ref<SequenceClip> clip;
        float time = 0;    // since the clip's start: may be negative or beyond its end
        float weight = 0;  // 0 outside the clip
    };

    FIELDS(target)

    Ref<Object> target;  // a node or component; without one, the track is silent

    // All three get all clips, in order of their start.
    virtual void OnSequenceStart(const std::vector<Input>&) {}
    virtual void OnSequenceFrame(const std::vector<Input>& inputs) = 0;
    virtual void OnSequenceEnd(const std::vector<Input>&) {}
};

/// A clip for an AnimationTrack.
class AnimationClip : public SequenceClip {
public:
    FIELDS_OF(SequenceClip, clip, clipStart, speed)

    Ref<Clip> clip;
    float clipStart = 0;  // seconds into it
    float speed = 1;
};

/// Shows clips on an Animator over what its states show.
class AnimationTrack : public SequenceTrack {
public:
    void OnSequenceFrame(const std::vector<Input>& inputs) override;
};

/// Plays a sequence once, on game time: before clips and animators move, and before late hooks.
class SequencePlayer : public Component {
public:
    void OnDisable() override { Stop(); }

    void Play();
    void Stop();
    bool Playing() const { return m_playing; }

    /// The sequence's tracks; each has its stream's name for its node's.
    std::vector<Ref<SequenceTrack>> Outputs() const;
    /// Gives the first track of that name its target. False when there is none.
    bool Bind(std::string_view stream, const Ref<Object>& target);

    FIELDS(sequence)

    Ref<Node> sequence;  // set it before Play

private:
    friend class MotionRunner;

    struct Track {
        Ref<SequenceTrack> track;
        std::vector<SequenceTrack::Input> inputs;
    };

    void Advance();

    std::vector<Track> m_tracks;
    double m_started = 0;
    float m_length = 0;
    bool m_playing = false;
};

}  // namespace engine
