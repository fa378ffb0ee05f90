#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Asset.h"
#include "engine/core/Fields.h"
#include "engine/motion/Clip.h"

namespace engine {

/// Which clips a figure shows when, in a file:
///
///     <AnimatorController ints="BatterState" floats="BallSide;BallHeight" triggers="Jump">
///         <layers>
///             <item name="RightHandLayer">
///                 <states>
///                     <item name="Idle" clip="Motion/Batter/Idle"/>
///                     <item name="Swing" clip="Motion/Batter/Swing" x="BallSide" y="BallHeight">
///                         <blend><item clip="Motion/Batter/ReachLow" y="-1"/> ... </blend>
///                     </item>
///                 </states>
///                 <transitions>
///                     <item to="Swing" when="BatterState = 3" blend="0.05"/>
///                     <item from="Swing" to="Idle" exit="1"/>
///                 </transitions>
///             </item>
///             <item name="LeftHandLayer" mirrors="RightHandLayer" weight="0"/>
///         </layers>
///     </AnimatorController>
///
/// A layer starts in its first state. In each frame the first transition that fits is taken. One
/// without `from` leads from every other state. `when` joins conditions by ";": Jump, !IsStop,
/// BatterState = 3, Height > 0.5 (also !=, <). `exit` waits until that part of the state has
/// passed: 1 is its end. `blend` is in seconds.
///
/// A layer covers those above it in the file by its weight, on all nodes or only at and below those
/// that `only` names. One that mirrors another shows the same, left and right changed over: nodes
/// with Left and Right, or _L and _R, in their names stand for each other, and the parameter named
/// by `x` counts the other way.
///
/// A clip's track of the value "Animator.Progress" sets the parameter Progress.
class AnimatorController : public Asset {
public:
    enum class Test { Is, Equal, Unequal, Greater, Less };

    struct Parameter {
        std::string name;
        bool trigger = false;
    };
    struct Condition {
        int parameter;
        Test test;
        float value;
    };
    /// One number or rotation that some clip moves.
    struct Target {
        std::string node;
        std::string value;
        int parameter = -1;  // it is one, and not of a node
        int twin = -1;       // where a mirrored layer shows it
    };

    /// A clip at its place among those that a state blends.
    struct Motion {
        FIELDS(clip, x, y)

        Ref<Clip> clip;
        float x = 0, y = 0;

        std::vector<int> targets;  // of the clip's tracks
    };

    struct State {
        FIELDS(name, clip, x, y, blend, speed, behaviours)

        std::string name;
        Ref<Clip> clip;    // for all that the clips in `blend` leave out
        std::string x, y;  // parameters that choose between those
        std::vector<Motion> blend;
        float speed = 1;
        std::vector<std::string> behaviours;  // classes of StateBehaviour

        Motion base;                  // `clip`, when there is a blend too
        std::vector<Motion> motions;  // those in `blend`, or else `clip`
        int xParameter = -1, yParameter = -1;
        int pathHash = 0;
    };

    struct Transition {
        FIELDS(from, to, when, exit, blend)

        std::vector<std::string> from;
        std::string to;
        std::vector<std::string> when;
        float exit = 0;
        float blend = 0.1f;

        std::vector<int> fromStates;
        int toState = -1;
        std::vector<Condition> conditions;
    };

    struct Layer {
        FIELDS(name, mirrors, weight, only, states, transitions)

        std::string name;
        std::string mirrors;
        float weight = 1;
        std::vector<std::string> only;
        std::vector<State> states;
        std::vector<Transition> transitions;

        int mirrored = -1;
        std::vector<bool> covers;  // for each target: it has a say

        int Find(std::string_view state) const;  // -1 when it has none of that name
    };

    FIELDS(ints, floats, bools, triggers, layers)

    /// Resolves the names in it; throws std::runtime_error for the first that leads nowhere.
    void OnRead();

    static constexpr size_t MostStates = 64;  // in a layer

    const std::vector<Parameter>& Parameters() const { return m_parameters; }
    const std::vector<Target>& Targets() const { return m_targets; }
    const std::vector<Layer>& Layers() const { return layers; }
    int FindParameter(std::string_view name) const;  // -1 when it has none of that name
    /// Warns of a wrong name once.
    void ReportUnknown(std::string_view parameter) const;

    /// Of "RightHandLayer.Idle". The same in every run of the program.
    static int HashOf(std::string_view path);

private:
    void ReadStates(Layer& layer);
    void FindTargets(Motion& motion);
    void ReadTransitions(Layer& layer);
    void FindCovered(Layer& layer);
    Condition ReadCondition(std::string_view text) const;
    int NeedParameter(std::string_view name) const;
    int TargetOf(std::string_view node, std::string_view value);

    std::vector<std::string> ints, floats, bools, triggers;
    std::vector<Layer> layers;

    std::vector<Parameter> m_parameters;
    std::vector<Target> m_targets;
    mutable std::vector<std::string> m_reported;
};

}  // namespace engine
