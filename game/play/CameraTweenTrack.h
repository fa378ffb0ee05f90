#pragma once

#include <vector>

#include "engine/graphics/Camera.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Sequence.h"
#include "game/Game.h"

namespace game {

/// One move of a camera, from a node's place to another's.
class CameraTweenBehaviour {
public:
    INNER_ENUM(TweenType, Linear = 0, Deceleration, Harmonic, Custom)

    /// Builds the curve, and reads where the start is now. Throws for a duration of 0.
    void OnGraphStart(float duration);
    /// How far the move is, that many seconds after its start.
    float EvaluateCurrentCurve(float time) const { return currentCurve.At(time * inverseDuration); }

    Ref<Node> startLocation;  // none: where the camera stands
    Need<Node> endLocation;
    bool tweenPosition = true;
    bool tweenRotation = true;
    TweenType tweenType = TweenType::Linear;
    float customStartingSpeed = 0, customEndingSpeed = 0;  // of a Custom tween; 1 is a steep start
    float startFov = 60, endFov = 60;                      // degrees

    Vec3 startingPosition{0};
    Quat startingRotation{1, 0, 0, 0};

    FIELDS(startLocation, endLocation, tweenPosition, tweenRotation, tweenType, customStartingSpeed,
           customEndingSpeed, startFov, endFov)

private:
    Curve currentCurve;
    float inverseDuration = 1;
};

/// A clip of a CameraTweenTrack. Its file has the fields of the move.
class CameraTweenClip : public SequenceClip {
public:
    CameraTweenBehaviour behaviour;

    template <class Collector>
    void ListFields(Collector& collector) {
        SequenceClip::ListFields(collector);
        behaviour.ListFields(collector);
    }
};

/// Mixes the moves that overlap, by their weights, with the camera's own place for the rest.
class CameraTweenMixerBehaviour {
public:
    void ProcessFrame(const std::vector<SequenceTrack::Input>& inputs, Camera& camera);

    static Quat ScaleQuaternion(Quat rotation, float multiplier) { return rotation * multiplier; }
    static Quat AddQuaternions(Quat first, Quat second) { return first + second; }
    static float QuaternionMagnitude(Quat rotation) { return glm::length(rotation); }

private:
    bool m_FirstFrameHappened = false;
};

/// Moves the camera that is its target.
class CameraTweenTrack : public SequenceTrack {
public:
    void OnSequenceStart(const std::vector<Input>& inputs) override;
    void OnSequenceFrame(const std::vector<Input>& inputs) override;

private:
    CameraTweenMixerBehaviour m_mixer;
};

}  // namespace game
