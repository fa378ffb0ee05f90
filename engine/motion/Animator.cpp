/*
 * Plays an AnimatorController on a tree of nodes. Prepare binds its targets once, when first
 * needed, and records their rest pose. Advance then moves each layer's time, takes at most one
 * transition per layer, mixes the state's clips into the layer's pose and lays the layers over
 * each other in order, before it writes the result to the nodes. Overlaid clips are written after
 * that, and behaviours hear of state changes last. The pose, share and parameter lists are indexed
 * as in the controller, so Forget must run before another controller is set.
 */
#include "engine/motion/Animator.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/motion/MotionRunner.h"

namespace engine {

using Controller = AnimatorController;

namespace {

/// Where in a clip a state is: its last pose stays once it has ended.
float TimeIn(const Clip& clip, double passed) {
    // `passed` counts in clip lengths. For a clip of 4 seconds, 2.25 is second 1 when it loops and
    // second 4, its end, when it doesn't.
    return clip.Length() *
           static_cast<float>(clip.Loops() ? passed - std::floor(passed) : std::min(passed, 1.0));
}

}  // namespace

void Animator::OnEnable() {
    // Each layer goes back to its first state. Without old poses, a transition taken before the
    // next mix has nothing to blend from and cuts.
    if (std::exchange(m_startsAnew, false)) {
        for (size_t i = 0; i < m_layers.size(); ++i) {
            Enter(static_cast<int>(i), 0, 0);
            m_layers[i].pose.clear();
        }
    }
    World::Get<MotionRunner>().animators.Add(*this);
}

void Animator::OnDisable() {
    // If its object was switched off, it starts from the beginning next time; if just this
    // component was, it goes on where it stopped.
    m_startsAnew = !Owner().ActiveInTree();
}

void Animator::SetController(const Ref<AnimatorController>& replacement) {
    Forget();
    controller = replacement;
}

// Nodes get their rest pose back first: the next Prepare reads the rest pose from them and would
// otherwise take an animated one for it.
void Animator::Forget() {
    for (size_t i = 0; i < m_targets.size(); ++i) {
        if (m_targets[i]) m_targets[i].WritePose(m_rest[i]);
    }
    for (const Attached& attached : m_behaviours) World::Destroy(attached.behaviour);
    m_behaviours.clear();
    m_told.clear();
    m_targets.clear();
    m_layers.clear();
    m_prepared = false;
}

void Animator::Prepare() {
    if (m_prepared || !controller) return;
    m_prepared = true;
    m_parameters.assign(controller->Parameters().size(), 0);
    m_rest.clear();
    std::string missing;
    // Each target gets an entry, even if its node is missing or it stands for a parameter, so that
    // the indices in clips still fit. Such entries stay empty and rest at 0.
    for (const Controller::Target& target : controller->Targets()) {
        NodeProperty& property = m_targets.emplace_back();
        if (target.parameter < 0) {
            try {
                property = NodeProperty::Find(Owner(), target.node, target.value);
            } catch (const std::exception& error) {
                // One warning with the first missing node, rather than one for each.
                if (missing.empty()) missing = error.what();
            }
        }
        m_rest.push_back(property ? property.ReadPose() : Vec4(0));
    }
    if (!missing.empty()) {
        Log::Warning("{}: animator {}: {}", Owner().Path(), controller->Name(), missing);
    }
    m_pose = m_rest;
    const auto& layers = controller->Layers();
    m_layers.resize(layers.size());
    for (size_t i = 0; i < layers.size(); ++i) {
        m_layers[i].weight = layers[i].weight;
        for (size_t s = 0; s < layers[i].states.size(); ++s) {
            for (const std::string& name : layers[i].states[s].behaviours) {
                const ClassInfo* type = ClassInfo::Find(name);
                auto* behaviour =
                    type ? dynamic_cast<StateBehaviour*>(&Owner().Add(*type)) : nullptr;
                if (!behaviour) {
                    Log::Error("{}: animator {}: no StateBehaviour {}", Owner().Path(),
                               controller->Name(), name);
                    continue;
                }
                m_behaviours.push_back({static_cast<int>(i), static_cast<int>(s), behaviour});
                // Layers begin in state 0 without Enter, so its behaviours are told here.
                if (s == 0) m_told.push_back({behaviour, true});
            }
        }
    }
}

void Animator::Set(std::string_view parameter, float value) {
    // Comes first because Prepare sets every parameter to 0 and would wipe a value stored before
    // it.
    Prepare();
    if (!controller) return;
    const int index = controller->FindParameter(parameter);
    if (index >= 0)
        m_parameters[index] = value;
    else
        controller->ReportUnknown(parameter);
}

float Animator::GetFloat(std::string_view parameter) const {
    const int index = controller ? controller->FindParameter(parameter) : -1;
    // Being const, it can't prepare: it gives 0 until something else has, and for unknown names.
    return index < 0 || !m_prepared ? 0 : m_parameters[index];
}

void Animator::SetLayerWeight(int layer, float weight) {
    Prepare();
    if (layer >= 0 && layer < std::ssize(m_layers)) m_layers[layer].weight = weight;
}

float Animator::LayerWeight(int layer) {
    Prepare();
    return layer >= 0 && layer < std::ssize(m_layers) ? m_layers[layer].weight : 0;
}

Animator::StateInfo Animator::State(int layer) {
    Prepare();
    if (layer < 0 || layer >= std::ssize(m_layers)) return {};
    // A mirroring layer has no state of its own and reports that of the layer it follows. The time
    // counts in lengths: 2.5 is halfway through the third run.
    const int mirrored = controller->Layers()[layer].mirrored;
    if (mirrored >= 0) layer = mirrored;
    const Layer& now = m_layers[layer];
    return {controller->Layers()[layer].states[now.state].pathHash, static_cast<float>(now.time)};
}

bool Animator::Play(std::string_view state, int layer) {
    Prepare();
    if (layer < 0 || layer >= std::ssize(m_layers)) return false;
    const Controller::Layer& layout = controller->Layers()[layer];
    // Takes "Layer.State" as well as "State".
    if (state.starts_with(layout.name + ".")) state.remove_prefix(layout.name.size() + 1);
    const int index = layout.Find(state);
    if (index < 0) return false;
    Enter(layer, index, 0);
    return true;
}

// Starts a state at time 0. Behaviours are queued, exits before entries, and hear of it at the end
// of Advance. Entering the current state again restarts it and tells both.
void Animator::Enter(int layer, int state, float blend) {
    Layer& now = m_layers[layer];
    for (const bool entered : {false, true}) {
        const int changed = entered ? state : now.state;
        for (const Attached& attached : m_behaviours) {
            if (attached.layer != layer || attached.state != changed) continue;
            m_told.push_back({attached.behaviour, entered});
        }
    }
    now.state = state;
    now.time = 0;
    now.fresh = true;
    // What was never seen needs no way out of it.
    now.blendLeft = now.blendLength = now.pose.empty() ? 0 : blend;
    // The blend starts from a copy of the pose last shown, which may itself be amid a blend, so
    // interrupting one causes no jump. Layers that mirror this one need their own copy.
    for (int i = 0; i < std::ssize(m_layers) && now.blendLeft > 0; ++i) {
        const bool shows = i == layer || controller->Layers()[i].mirrored == layer;
        if (shows) m_layers[i].before = m_layers[i].pose;
    }
}

void Animator::Advance(float seconds) {
    Prepare();
    // Overlaid clips work without a controller.
    if (!controller) return WriteOverlays();
    m_pose = m_rest;
    for (int layer = 0; layer < std::ssize(m_layers); ++layer) {
        if (controller->Layers()[layer].mirrored < 0) {
            Pass(layer, seconds);
            TakeTransition(layer);
            // Cleared after the transitions, so a state entered by Play before this move and one
            // entered just now both show time 0 once before they advance.
            m_layers[layer].fresh = false;
        }
        Mix(layer);
        Cover(layer);
    }
    // Parameters that clips animate change here, after the transitions were chosen, and so affect
    // those of the next move.
    WritePose();
    WriteOverlays();
    TellBehaviours();
}

void Animator::Pass(int layer, float seconds) {
    Layer& now = m_layers[layer];
    if (now.fresh) return;
    const Controller::State& state = controller->Layers()[layer].states[now.state];
    // Fills m_shares for the loop below; Mix weighs again, as the state may change in between.
    Weigh(state, false);
    float length = state.base.clip ? state.base.clip->Length() : 0;
    for (size_t i = 0; i < state.motions.size() && !state.base.clip; ++i) {
        // Clips blended together share one time and so stay in step. Shares of 0.25 and 0.75 of
        // clips of 2 and 1 seconds make a length of 1.25, so 0.05 seconds add 0.04. Without a
        // length, time counts in seconds.
        if (state.motions[i].clip) length += m_shares[i] * state.motions[i].clip->Length();
    }
    now.time += seconds * state.speed / (length > 0 ? length : 1);
    now.blendLeft = std::max(now.blendLeft - seconds, 0.0f);
}

// The first fitting transition wins. One that fits but waits for its `exit` holds back later ones
// to the same state: with an exit of 0.9 at time 0.5, a second transition there without an exit
// has to wait as well.
void Animator::TakeTransition(int layer) {
    const Layer& now = m_layers[layer];
    uint64_t awaited = 0;  // a bit for each state that waits for the end of this one
    for (const auto& transition : controller->Layers()[layer].transitions) {
        if (!Fits(now, transition) || awaited >> transition.toState & 1) continue;
        if (now.time < transition.exit) {
            awaited |= uint64_t{1} << transition.toState;
            continue;
        }
        for (const auto& condition : transition.conditions) {
            if (controller->Parameters()[condition.parameter].trigger) {
                // A trigger is used up by the transition that is taken; otherwise it stays set and
                // can start one later.
                m_parameters[condition.parameter] = 0;
            }
        }
        Enter(layer, transition.toState, transition.blend);
        return;
    }
}

/// All but its `exit`.
bool Animator::Fits(const Layer& layer, const Controller::Transition& transition) const {
    const auto& from = transition.fromStates;
    // No listed states means from any state but the target itself, which would otherwise be
    // entered anew as long as the conditions hold. A listed state may lead to itself. Without
    // conditions it fits at once.
    if (from.empty() ? layer.state == transition.toState
                     : std::ranges::find(from, layer.state) == from.end()) {
        return false;
    }
    return std::ranges::all_of(transition.conditions, [&](const auto& condition) {
        const float value = m_parameters[condition.parameter];
        switch (condition.test) {
            case Controller::Test::Is:
                return value != 0;
            case Controller::Test::Equal:
                return value == condition.value;
            case Controller::Test::Unequal:
                return value != condition.value;
            case Controller::Test::Greater:
                return value > condition.value;
            case Controller::Test::Less:
                return value < condition.value;
        }
        return false;
    });
}

/// The shares of a state's motions in m_shares. Each reaches from its place to that of its nearest
/// neighbour in every direction; on a line, the two around the value share it.
void Animator::Weigh(const Controller::State& state, bool mirrored) {
    const auto& motions = state.motions;
    m_shares.assign(motions.size(), 1);
    if (motions.size() < 2) return;
    const auto parameter = [this](int index) { return index < 0 ? 0 : m_parameters[index]; };
    const float x = parameter(state.xParameter);
    // A mirroring layer's pose is flipped afterwards, so it is weighed for the opposite x.
    const Vec2 wanted(mirrored ? -x : x, parameter(state.yParameter));
    float sum = 0;
    for (size_t i = 0; i < motions.size(); ++i) {
        const Vec2 place(motions[i].x, motions[i].y);
        for (const auto& other : motions) {
            const Vec2 way = Vec2(other.x, other.y) - place;
            const float length = glm::dot(way, way);
            // Motions at the same place don't limit each other and split their share evenly.
            if (length == 0) continue;
            // Motions at 0, 2 and 5 with a value of 0.5 get 1 - 0.5 * 2 / 4 = 0.75, then 0.25 and
            // 0. Beyond the last place, the last motion gets everything.
            const float share = 1 - glm::dot(wanted - place, way) / length;
            m_shares[i] = std::clamp(share, 0.0f, m_shares[i]);
        }
        sum += m_shares[i];
    }
    // The sum can't be 0: the motion nearest to the value keeps at least a half against each of
    // the others.
    for (float& share : m_shares) share /= sum;
}

void Animator::Mix(int layer) {
    const int mirrored = controller->Layers()[layer].mirrored;
    const int playing = mirrored < 0 ? layer : mirrored;
    const Layer& now = m_layers[playing];
    Layer& shown = m_layers[layer];
    if (shown.weight <= 0 && mirrored >= 0) return;
    const Controller::State& state = controller->Layers()[playing].states[now.state];
    m_under = m_rest;
    m_moved.assign(m_rest.size(), 0);
    if (state.base.clip) Add(state.base, now.time, 1, m_under);
    shown.pose = m_under;
    // Starts the count again, so that the motions average among themselves and replace the base
    // clip instead of sharing with it.
    m_moved.assign(m_rest.size(), 0);
    Weigh(state, mirrored >= 0);
    for (size_t i = 0; i < state.motions.size(); ++i) {
        if (m_shares[i] > 0) Add(state.motions[i], now.time, m_shares[i], shown.pose);
    }
    for (size_t i = 0; i < shown.pose.size(); ++i) {
        if (m_moved[i] == 0 || m_moved[i] >= 1) continue;  // not all of the blended clips have it
        // If just a clip with a share of 0.25 moves this target, the pose holds that clip's full
        // value so far. It counts for a quarter here, and what lies under it for the rest.
        shown.pose[i] = m_targets[i].Mix(m_under[i], shown.pose[i], m_moved[i]);
    }
    // A mirrored layer may have been out of sight when the blend began.
    if (now.blendLeft <= 0 || shown.before.size() != shown.pose.size()) return;
    const float left = now.blendLeft / now.blendLength;
    // Eases in and out: with a quarter of the time left, the old pose still has 0.0625 * 2.5,
    // about 0.16. In the first frame it has all.
    const float share = left * left * (3 - 2 * left);
    for (size_t i = 0; i < shown.pose.size(); ++i) {
        shown.pose[i] = m_targets[i].Mix(shown.pose[i], shown.before[i], share);
    }
}

/// Averages a clip into a pose: m_moved has the shares that each target got so far.
void Animator::Add(const Controller::Motion& motion, double time, float share, Pose& pose) {
    if (!motion.clip) return;
    const float clipTime = TimeIn(*motion.clip, time);
    for (size_t i = 0; i < motion.targets.size(); ++i) {
        const int target = motion.targets[i];
        const NodeProperty& property = m_targets[target];
        const Vec4 value = property.ToPose(motion.clip->Tracks()[i].At(clipTime));
        m_moved[target] += share;
        // A running average: the first clip replaces what was there, as its share is divided by
        // itself. After 0.25, a clip of 0.75 is mixed in by 0.75 / 1. Shares must be above 0.
        pose[target] = property.Mix(pose[target], value, share / m_moved[target]);
    }
}

void Animator::Cover(int layer) {
    const Controller::Layer& layout = controller->Layers()[layer];
    const float weight = m_layers[layer].weight;
    if (weight <= 0) return;
    const bool mirrors = layout.mirrored >= 0;
    const Pose& pose = m_layers[layer].pose;
    for (size_t i = 0; i < pose.size(); ++i) {
        if (!layout.covers[i]) continue;
        // A mirrored value comes from the target's twin, flipped. Full weight hides the layers
        // before; less lets them, or the rest pose, show through.
        const Vec4 value =
            mirrors ? m_targets[i].Mirror(pose[controller->Targets()[i].twin]) : pose[i];
        m_pose[i] = weight >= 1 ? value : m_targets[i].Mix(m_pose[i], value, weight);
    }
}

void Animator::WritePose() {
    for (size_t i = 0; i < m_pose.size(); ++i) {
        const int parameter = controller->Targets()[i].parameter;
        // Written on each move, so a value given by Set to an animated parameter lasts until then.
        if (parameter >= 0)
            m_parameters[parameter] = m_pose[i].x;
        else if (m_targets[i])
            m_targets[i].WritePose(m_pose[i]);
    }
}

void Animator::Overlay(const Ref<Clip>& clip, float time, float weight) {
    // One entry for each clip: giving it again changes its time and weight and needs no new
    // binding.
    auto known = std::ranges::find_if(
        m_overlays, [&](const OverlaidClip& overlay) { return overlay.binding.Bound() == clip; });
    if (known == m_overlays.end()) {
        known = m_overlays.emplace(m_overlays.end());
        known->binding.Bind(clip, Owner());
    }
    known->time = time;
    known->weight = weight;
}

void Animator::WriteOverlays() {
    std::erase_if(m_overlays, [](const OverlaidClip& overlay) { return overlay.weight <= 0; });
    for (OverlaidClip& overlay : m_overlays) {
        overlay.binding.Write(overlay.time, overlay.weight);
        overlay.weight = 0;  // gone after the next move, unless it is given again
    }
}

void Animator::TellBehaviours() {
    // They may enter other states or set another controller.
    for (size_t i = 0; i < m_told.size(); ++i) {
        // A copy, because a handler that calls Play or SetController changes the list while this
        // entry is in use.
        const Told told = m_told[i];
        if (!told.behaviour) continue;
        Guarded(told.behaviour.Get(), told.entered ? "OnStateEnter" : "OnStateExit", [&] {
            told.entered ? told.behaviour->OnStateEnter(*this) : told.behaviour->OnStateExit(*this);
        });
    }
    m_told.clear();
}

COMPONENT(Animator)

}  // namespace engine
