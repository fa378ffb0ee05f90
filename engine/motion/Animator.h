#pragma once

#include <string_view>
#include <vector>

#include "engine/core/Component.h"
#include "engine/motion/AnimatorController.h"
#include "engine/motion/ClipBinding.h"
#include "engine/motion/StateBehaviour.h"

namespace engine {

/// Moves a figure by the states of its controller. It writes its whole pose each frame, after the
/// frame hooks and routines and before the late hooks: what others do to these nodes before is
/// lost. What no clip of a state moves stands as it did when the controller was set.
///
/// Parameters count from the next time it moves: until then it answers its old state. It moves at
/// the end of the same frame. A deactivated node starts anew in the first states, with the
/// parameters that it had.
class Animator : public Component {
public:
    /// Where a layer stands.
    struct StateInfo {
        int pathHash = 0;  // AnimatorController::HashOf("RightHandLayer.Idle")
        float time = 0;    // in lengths of the state's clip: 1 at its end, 2 after a second pass

        bool Is(std::string_view path) const {
            return pathHash == AnimatorController::HashOf(path);
        }
    };

    void OnEnable() override;
    void OnDisable() override;

    const Ref<AnimatorController>& Controller() const { return controller; }
    /// Parameters and states start anew.
    void SetController(const Ref<AnimatorController>& replacement);

    // A name that the controller doesn't have does nothing, and is a warning the first time.
    void SetInt(std::string_view parameter, int value) { Set(parameter, value); }
    void SetFloat(std::string_view parameter, float value) { Set(parameter, value); }
    void SetBool(std::string_view parameter, bool value) { Set(parameter, value); }
    /// Stays set until a transition takes it.
    void SetTrigger(std::string_view parameter) { Set(parameter, 1); }
    int GetInt(std::string_view parameter) const { return static_cast<int>(GetFloat(parameter)); }
    float GetFloat(std::string_view parameter) const;  // 0 for an unknown one
    bool GetBool(std::string_view parameter) const { return GetFloat(parameter) != 0; }

    void SetLayerWeight(int layer, float weight);
    float LayerWeight(int layer);
    StateInfo State(int layer = 0);

    /// Enters a state at once, from its start and without blending. False when there is none.
    bool Play(std::string_view state, int layer = 0);
    /// Moves on and writes the pose now.
    void Advance(float seconds);
    /// Shows a clip over the states' pose the next time it moves: for sequences, every frame anew.
    void Overlay(const Ref<Clip>& clip, float time, float weight);

    /// The behaviour of that class that the controller gave it; none when no state names it.
    template <class T>
    Ref<T> Behaviour() {
        Prepare();
        for (const Attached& attached : m_behaviours) {
            if (auto* found = dynamic_cast<T*>(attached.behaviour.Get())) return found;
        }
        return nullptr;
    }

    FIELDS(controller, speed)

    float speed = 1;

private:
    /// A value for each target of the controller. Rotations are quaternions.
    using Pose = std::vector<Vec4>;

    struct Layer {
        float weight = 1;
        int state = 0;
        double time = 0;    // in lengths of the state's clip
        bool fresh = true;  // entered since the last move
        float blendLeft = 0;
        float blendLength = 0;
        Pose pose;
        Pose before;  // what the blend leaves
    };
    struct Attached {
        int layer, state;
        Ref<StateBehaviour> behaviour;
    };
    struct Told {
        Ref<StateBehaviour> behaviour;
        bool entered;
    };

    struct OverlaidClip {
        ClipBinding binding;
        float time = 0;
        float weight = 0;
    };

    void Set(std::string_view parameter, float value);
    void Prepare();
    void Forget();
    void Enter(int layer, int state, float blend);
    void TakeTransition(int layer);
    bool Fits(const Layer& layer, const AnimatorController::Transition& transition) const;
    void Weigh(const AnimatorController::State& state, bool mirrored);
    void Pass(int layer, float seconds);
    void Mix(int layer);
    void Add(const AnimatorController::Motion& motion, double time, float share, Pose& pose);
    void Cover(int layer);
    void WritePose();
    void WriteOverlays();
    void TellBehaviours();

    Ref<AnimatorController> controller;
    std::vector<float> m_parameters;
    std::vector<Layer> m_layers;
    std::vector<NodeProperty> m_targets;
    Pose m_rest;  // what the targets were when the controller was set
    Pose m_pose;
    // For Mix, kept to take no memory in each frame.
    Pose m_under;
    std::vector<float> m_shares;  // of the clips that a state blends
    std::vector<float> m_moved;
    std::vector<Attached> m_behaviours;
    std::vector<Told> m_told;  // of states entered and left, not called yet
    std::vector<OverlaidClip> m_overlays;
    bool m_prepared = false;
    bool m_startsAnew = false;
};

}  // namespace engine
