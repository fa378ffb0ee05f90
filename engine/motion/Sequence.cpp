/*
 * Plays a tree of tracks and clips once against game time. Play collects the tracks, sorts their
 * clips by start and hands the player to the MotionRunner; each Advance then works out time and
 * weight of the clips and passes them to the track's OnSequenceFrame. At the end Advance calls
 * Stop, which closes the tracks with OnSequenceEnd. AnimationTrack turns the weights into overlays
 * on an Animator.
 */
#include "engine/motion/Sequence.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/motion/Animator.h"
#include "engine/motion/MotionRunner.h"

namespace engine {

namespace {

/// Overlapping clips fade over: the weights of both together are 1 all the time.
float WeightOf(const std::vector<SequenceTrack::Input>& inputs, size_t index) {
    const auto& [clip, time, weight] = inputs[index];
    if (time < 0 || time >= clip->duration) return 0;
    const float end = clip->start + clip->duration;
    float in = clip->blendIn, out = clip->blendOut;
    // Only the direct neighbours are looked at, so the inputs must be sorted by start. Clips from
    // 0 to 2 and from 1.5 to 3.5 overlap by 0.5: at 1.75 the first has (2 - 1.75) / 0.5 = 0.5 and
    // the second 0.25 / 0.5 = 0.5.
    if (index > 0) {
        const SequenceClip& before = *inputs[index - 1].clip;
        in = std::max(in, before.start + before.duration - clip->start);
    }
    if (index + 1 < inputs.size()) out = std::max(out, end - inputs[index + 1].clip->start);
    float share = 1;
    if (in > 0) share = std::min(share, time / in);
    if (out > 0) share = std::min(share, (clip->duration - time) / out);
    return share;
}

}  // namespace

void AnimationTrack::OnSequenceFrame(const std::vector<Input>& inputs) {
    auto* animator = dynamic_cast<Animator*>(target.Get());
    if (!animator) return;
    float later = 0;  // the weights of those that are shown over this one
    for (const Input& input : inputs) later += input.weight;
    for (const Input& input : inputs) {
        later -= input.weight;
        const auto* shown = dynamic_cast<const AnimationClip*>(input.clip.Get());
        if (!shown || !shown->clip || input.weight <= 0) continue;
        const float time = shown->clipStart + input.time * shown->speed;
        // A later overlay covers part of this one, so the weight is divided by what the later ones
        // leave. Two clips at 0.5 each: the first gets 0.5 / (1 - 0.5) = 1, the second 0.5 / 1 =
        // 0.5, and half of the first stays visible.
        animator->Overlay(shown->clip, time, std::min(input.weight / (1 - later), 1.0f));
    }
}

std::vector<Ref<SequenceTrack>> SequencePlayer::Outputs() const {
    return sequence ? sequence->GetAllBelow<SequenceTrack>(Include::Inactive)
                    : std::vector<Ref<SequenceTrack>>();
}

bool SequencePlayer::Bind(std::string_view stream, const Ref<Object>& target) {
    for (const auto& track : Outputs()) {
        if (track->Owner().Name() != stream) continue;
        track->target = target;
        return true;
    }
    return false;
}

void SequencePlayer::Play() {
    Stop();
    m_started = Time::Now();
    m_length = 0;
    for (const auto& track : Outputs()) {
        Track& played = m_tracks.emplace_back();
        played.track = track;
        for (const auto& clip : track->Owner().GetAllBelow<SequenceClip>(Include::Inactive)) {
            played.inputs.push_back({clip});
            m_length = std::max(m_length, clip->start + clip->duration);
        }
        std::ranges::stable_sort(played.inputs, {}, [](const auto& i) { return i.clip->start; });
    }
    m_playing = true;
    for (const Track& played : m_tracks) {
        Guarded(played.track.Get(), "OnSequenceStart",
                [&] { played.track->OnSequenceStart(played.inputs); });
    }
    World::Get<MotionRunner>().sequences.Add(*this);
}

void SequencePlayer::Stop() {
    // Flag and tracks are taken away first, so that OnSequenceEnd may call Stop or Play without
    // touching the list that is walked here.
    if (!std::exchange(m_playing, false)) return;
    for (const Track& played : std::exchange(m_tracks, {})) {
        Guarded(played.track.Get(), "OnSequenceEnd",
                [&] { played.track->OnSequenceEnd(played.inputs); });
    }
}

void SequencePlayer::Advance() {
    const double passed = Time::Now() - m_started;
    // A track may stop the player from its callback, which empties m_tracks.
    for (size_t t = 0; t < m_tracks.size() && m_playing; ++t) {
        Track& played = m_tracks[t];
        if (!played.track) continue;
        // WeightOf reads the neighbours' clips too, so those that are gone must be out before it
        // runs.
        std::erase_if(played.inputs, [](const auto& input) { return !input.clip; });
        // The end itself is shown once: there, the last clips stand at their last moment.
        const double now = std::min(passed, m_length - 1e-4);
        for (auto& input : played.inputs) {
            input.time = static_cast<float>(now - input.clip->start);
        }
        for (size_t i = 0; i < played.inputs.size(); ++i) {
            played.inputs[i].weight = WeightOf(played.inputs, i);
        }
        Guarded(played.track.Get(), "OnSequenceFrame",
                [&] { played.track->OnSequenceFrame(played.inputs); });
    }
    // A sequence without clips has length 0 and stops at its first Advance.
    if (passed >= m_length) Stop();
}

COMPONENT(SequenceClip)
COMPONENT(AnimationClip)
COMPONENT(AnimationTrack)
COMPONENT(SequencePlayer)

}  // namespace engine
