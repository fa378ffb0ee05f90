/*
 * Checks the names in a controller's file and turns them into indices. OnRead gathers the
 * parameters first, since states, conditions and clip tracks refer to them; then it reads each
 * layer, whose clips fill the shared list of targets through TargetOf. Mirroring needs the
 * opposite of each target, which can lengthen that list, so what the layers cover is worked out
 * last. A name in a layer that leads nowhere ends the reading with an exception that tells the
 * layer.
 */
#include "engine/motion/AnimatorController.h"

#include <algorithm>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/core/SceneFile.h"
#include "engine/core/Text.h"

namespace engine {

namespace {

/// Left for right in a node's path, and the other way round.
std::string ChangeSides(std::string_view path) {
    // Each name of the path changes by itself and at one place at most: Arm_L/LeftHand becomes
    // Arm_R/RightHand. The endings count only where neither word occurs. A path without sides
    // comes back as it was, so such a node is its own opposite.
    std::string changed;
    for (const std::string_view name : Split(path, '/')) {
        std::string other(name);
        const size_t left = other.find("Left"), right = other.find("Right");
        if (left != std::string::npos)
            other.replace(left, 4, "Right");
        else if (right != std::string::npos)
            other.replace(right, 5, "Left");
        else if (other.ends_with("_L"))
            other.back() = 'R';
        else if (other.ends_with("_R"))
            other.back() = 'L';
        changed += (changed.empty() ? "" : "/") + other;
    }
    return changed;
}

// Compares whole names along the path, so what lies below a named node counts too: with Spine in
// the list, Hips/Spine/Head is covered and Hips/Spine1 isn't. An empty list leaves nothing out.
bool Covers(const std::vector<std::string>& only, std::string_view path) {
    if (only.empty()) return true;
    return std::ranges::any_of(Split(path, '/'), [&](std::string_view name) {
        return std::ranges::find(only, name) != only.end();
    });
}

}  // namespace

// FNV-1a over the bytes. The cast gives the same result whether char is signed or not, and the sum
// is done unsigned because it is meant to wrap.
int AnimatorController::HashOf(std::string_view path) {
    uint32_t hash = 2166136261u;
    for (const char c : path) hash = (hash ^ static_cast<unsigned char>(c)) * 16777619u;
    return static_cast<int>(hash);
}

int AnimatorController::Layer::Find(std::string_view state) const {
    const auto found = std::ranges::find(states, state, &State::name);
    return found == states.end() ? -1 : static_cast<int>(found - states.begin());
}

// All kinds of parameters share one list, so the first of two equal names hides the second, even
// when one is an int and the other a trigger.
int AnimatorController::FindParameter(std::string_view name) const {
    const auto found = std::ranges::find(m_parameters, name, &Parameter::name);
    return found == m_parameters.end() ? -1 : static_cast<int>(found - m_parameters.begin());
}

// The list of reported names belongs to the controller, so a wrong name is reported once for all
// figures that share it.
void AnimatorController::ReportUnknown(std::string_view parameter) const {
    if (std::ranges::find(m_reported, parameter) != m_reported.end()) return;
    m_reported.emplace_back(parameter);
    Log::Warning("animator {}: no parameter \"{}\"", Name(), parameter);
}

// For names in the file itself, where an unknown one must stop the reading; FindParameter leaves
// that choice to its caller.
int AnimatorController::NeedParameter(std::string_view name) const {
    const int index = FindParameter(name);
    if (index < 0) throw std::runtime_error(fmt::format("no parameter \"{}\"", name));
    return index;
}

// Gives a pair of node and value one index, however many clips move it, so that their values meet
// in the same place of a pose. Motions keep these indices, so targets are only ever appended.
int AnimatorController::TargetOf(std::string_view node, std::string_view value) {
    const auto known = std::ranges::find_if(
        m_targets, [&](const Target& t) { return t.node == node && t.value == value; });
    if (known != m_targets.end()) return static_cast<int>(known - m_targets.begin());
    // Copied before the list grows: OnRead passes views into m_targets itself, which push_back can
    // leave dangling.
    Target target{std::string(node), std::string(value)};
    constexpr std::string_view parameterMark = "Animator.";
    if (value.starts_with(parameterMark)) {
        target.parameter = NeedParameter(value.substr(parameterMark.size()));
    }
    m_targets.push_back(std::move(target));
    return static_cast<int>(m_targets.size()) - 1;
}

void AnimatorController::OnRead() {
    // A parameter's index is its place in this order: with two ints and one float, the first bool
    // is 3.
    for (const auto* names : {&ints, &floats, &bools, &triggers}) {
        for (const std::string& name : *names) m_parameters.push_back({name, names == &triggers});
    }
    bool mirrors = false;
    for (size_t i = 0; i < layers.size(); ++i) {
        Layer& layer = layers[i];
        try {
            if (!layer.mirrors.empty()) {
                // A name that isn't found gives layers.size(), so the one test below refuses it
                // together with the layer itself and those after it. FindCovered needs this order:
                // it reads the covers of the earlier layer.
                const auto other = std::ranges::find(layers, layer.mirrors, &Layer::name);
                layer.mirrored = static_cast<int>(other - layers.begin());
                if (layer.mirrored >= static_cast<int>(i)) {
                    throw std::runtime_error(
                        fmt::format("no layer \"{}\" before it", layer.mirrors));
                }
                mirrors = true;
                continue;
            }
            if (layer.states.empty()) throw std::runtime_error("no states");
            if (layer.states.size() > MostStates) throw std::runtime_error("too many states");
            ReadStates(layer);
            ReadTransitions(layer);
        } catch (const std::exception& error) {
            throw std::runtime_error(fmt::format("layer {}: {}", layer.name, error.what()));
        }
    }
    // The size is read anew each time because TargetOf can append an opposite, which then gets its
    // own twin. Where clips move only RightHand, LeftHand is appended and the two point at each
    // other.
    for (size_t i = 0; mirrors && i < m_targets.size(); ++i) {
        const int twin = TargetOf(ChangeSides(m_targets[i].node), m_targets[i].value);
        m_targets[i].twin = twin;
    }
    for (Layer& layer : layers) FindCovered(layer);
}

/// A layer leaves alone what none of its clips moves.
void AnimatorController::FindCovered(Layer& layer) {
    layer.covers.resize(m_targets.size());
    if (layer.mirrored >= 0) {
        const Layer& other = layers[layer.mirrored];
        for (size_t i = 0; i < m_targets.size(); ++i) {
            // Either side is enough: when the other layer covers RightHand alone, this one covers
            // both hands. The other layer's `only` has already had its effect on its covers; this
            // layer's own comes on top.
            const bool moved = other.covers[i] || other.covers[m_targets[i].twin];
            layer.covers[i] = moved && Covers(layer.only, m_targets[i].node);
        }
    }
    const auto cover = [&](const Motion& motion) {
        for (const int target : motion.targets) {
            layer.covers[target] = Covers(layer.only, m_targets[target].node);
        }
    };
    for (const State& state : layer.states) {
        cover(state.base);
        std::ranges::for_each(state.motions, cover);
    }
}

void AnimatorController::ReadStates(Layer& layer) {
    for (State& state : layer.states) {
        state.pathHash = HashOf(layer.name + "." + state.name);
        if (!state.x.empty()) state.xParameter = NeedParameter(state.x);
        if (!state.y.empty()) state.yParameter = NeedParameter(state.y);
        state.motions = state.blend;
        const Motion clip{.clip = state.clip};
        // A lone clip is stored like a blend of one. Beside a blend it becomes the base, and with
        // neither of them the state has no motions and moves nothing.
        if (state.blend.empty() && state.clip)
            state.motions.push_back(clip);
        else
            state.base = clip;
        for (Motion& motion : state.motions) {
            if (!motion.clip) throw std::runtime_error("a clip is missing in " + state.name);
            FindTargets(motion);
        }
        if (state.base.clip) FindTargets(state.base);
    }
}

void AnimatorController::FindTargets(Motion& motion) {
    for (const Clip::Track& track : motion.clip->Tracks()) {
        if (track.HasText()) {
            throw std::runtime_error(motion.clip->Name() + ": texts can't be blended");
        }
        // One index for each track in the order of the tracks, so targets[i] belongs to track i.
        motion.targets.push_back(TargetOf(track.node, track.value));
    }
}

void AnimatorController::ReadTransitions(Layer& layer) {
    auto find = [&](const std::string& name) {
        const int state = layer.Find(name);
        if (state < 0) throw std::runtime_error(fmt::format("no state \"{}\"", name));
        return state;
    };
    for (Transition& transition : layer.transitions) {
        transition.toState = find(transition.to);
        for (const auto& name : transition.from) transition.fromStates.push_back(find(name));
        for (const auto& text : transition.when) {
            transition.conditions.push_back(ReadCondition(text));
        }
        // With neither of them nothing would hold the transition back, and a state would be left
        // as soon as it was entered.
        if (transition.conditions.empty() && transition.exit <= 0) {
            throw std::runtime_error(
                fmt::format("the way to {} needs `when` or `exit`", transition.to));
        }
    }
}

AnimatorController::Condition AnimatorController::ReadCondition(std::string_view text) const {
    const std::string_view whole = Trim(text);
    // The search begins at 1 to leave a leading ! to the denial: "!IsStop" has no sign, while
    // "Height != 2" has its sign at 7.
    const size_t sign = whole.find_first_of("=<>!", 1);
    if (sign == std::string_view::npos) {  // "Jump" or "!IsStop"
        const bool denied = whole.starts_with('!');
        // As a number `denied` is 1 and skips the mark, so "!IsStop" becomes IsStop equal to 0.
        return {NeedParameter(whole.substr(denied)), denied ? Test::Equal : Test::Is, 0};
    }
    Condition condition{NeedParameter(Trim(whole.substr(0, sign))), Test::Equal, 0};
    size_t end = sign + 1;
    if (whole[sign] == '<') condition.test = Test::Less;
    if (whole[sign] == '>') condition.test = Test::Greater;
    if (whole[sign] == '!') {
        condition.test = Test::Unequal;
        ++end;  // of "!="
    }
    // A ! at the very end, as in "Jump!", puts `end` at 6 in a text of 5, where substr would throw
    // an error of its own. Cut to 5, it gives an empty value.
    if (!ReadValue(TypeOf<float>(), &condition.value, whole.substr(std::min(end, whole.size())))) {
        throw std::runtime_error(fmt::format("\"{}\" is no condition", whole));
    }
    return condition;
}

DATA_ASSET(AnimatorController)

}  // namespace engine
