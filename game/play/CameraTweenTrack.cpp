/*
 * Moves a camera along the clips of a sequence. At the start each tween clip builds its easing
 * curve and reads its starting place; on a frame the mixer evaluates the clips, adds up position,
 * rotation and field of view by weight, and fills the missing weight with the camera's present
 * values. OnSequenceStart must come before the frames, since it sets the curves and clears the
 * mixer.
 */
#include "game/play/CameraTweenTrack.h"

#include <numbers>
#include <stdexcept>

namespace game {

COMPONENT(CameraTweenClip)
COMPONENT(CameraTweenTrack)

namespace {

// The slope of sin(t * pi / 2) at t = 0. Deceleration therefore starts like a quarter of a sine
// wave and comes to rest at slope 0.
constexpr float k_RightAngleInRads = std::numbers::pi_v<float> / 2;

/// From 0 to 1 in a unit of time, with these slopes.
Curve MakeCurve(float startSlope, float endSlope) {
    return {{{.time = 0, .value = 0, .in = -startSlope, .out = startSlope},
             {.time = 1, .value = 1, .in = endSlope, .out = endSlope}}};
}

Quat Normalised(Quat rotation) {
    const float length = CameraTweenMixerBehaviour::QuaternionMagnitude(rotation);
    if (length > 0) return rotation / length;
    Log::Warning("Cannot normalize a quaternion with zero magnitude.");
    return {1, 0, 0, 0};
}

/// The short way, each part in a straight line.
Quat Mix(Quat from, Quat to, float t) {
    // A quaternion and its negative are the same rotation; turning the sign when the dot product
    // is negative avoids the long way round.
    if (glm::dot(from, to) < 0) to = -to;
    return Normalised(from * (1 - t) + to * t);
}

}  // namespace

void CameraTweenBehaviour::OnGraphStart(float duration) {
    // Guards the division below; negative durations are refused as well.
    if (duration < 1e-6f) {
        throw std::runtime_error("A TransformTween cannot have a duration of zero.");
    }
    inverseDuration = 1 / duration;
    switch (tweenType) {
        case TweenType::Linear:
            currentCurve = MakeCurve(1, 1);
            break;
        case TweenType::Deceleration:
            currentCurve = MakeCurve(k_RightAngleInRads, 0);
            break;
        case TweenType::Harmonic:
            currentCurve = MakeCurve(0, 0);
            break;
        case TweenType::Custom:
            currentCurve = MakeCurve(k_RightAngleInRads * customStartingSpeed,
                                     k_RightAngleInRads * customEndingSpeed);
            break;
    }
    // Without a start node the mixer supplies the start from the camera.
    if (!startLocation) return;
    startingPosition = startLocation->Position();
    startingRotation = startLocation->Rotation();
}

void CameraTweenMixerBehaviour::ProcessFrame(const std::vector<SequenceTrack::Input>& inputs,
                                             Camera& camera) {
    const Vec3 ownPosition = camera.Owner().Position();
    const Quat ownRotation = camera.Owner().Rotation();
    const float ownView = camera.fieldOfView;
    Vec3 position{0};
    Quat rotation{0, 0, 0, 0};
    float view = 0, positionWeight = 0, rotationWeight = 0, viewWeight = 0;
    for (const auto& input : inputs) {
        auto* clip = dynamic_cast<CameraTweenClip*>(input.clip.Get());
        if (!clip || !clip->behaviour.endLocation) continue;
        CameraTweenBehaviour& move = clip->behaviour;
        // Taken once, before the move has shifted the camera. Reading it on later frames would let
        // the start run after the camera.
        if (!m_FirstFrameHappened && !move.startLocation) {
            move.startingPosition = ownPosition;
            move.startingRotation = ownRotation;
            move.startFov = ownView;
            m_FirstFrameHappened = true;
        }
        const float weight = input.weight;
        const float t = move.EvaluateCurrentCurve(input.time);
        if (move.tweenPosition) {
            position += weight * glm::mix(move.startingPosition, move.endLocation->Position(), t);
            positionWeight += weight;
        }
        if (move.tweenRotation) {
            Quat turned = Mix(move.startingRotation, move.endLocation->Rotation(), t);
            // Brings the sign in line with the sum so far, or equal rotations of opposite sign
            // would cancel out. The first one meets a zero sum and is never turned.
            if (glm::dot(rotation, turned) < 0) turned = -turned;
            rotation = AddQuaternions(rotation, ScaleQuaternion(turned, weight));
            rotationWeight += weight;
        }
        view += weight * glm::mix(move.startFov, move.endFov, t);
        viewWeight += weight;
    }
    rotation = AddQuaternions(rotation, ScaleQuaternion(ownRotation, 1 - rotationWeight));
    // With a weight of 0.25, a move at x = 8 and the camera at x = 4 give 2 + 3 = 5. With no
    // weight at all the camera stays where it is.
    camera.Owner().SetPosition(position + ownPosition * (1 - positionWeight));
    // A weighted sum of rotations is in general shorter than 1, so it is brought back to unit
    // length.
    camera.Owner().SetRotation(Normalised(rotation));
    camera.fieldOfView = view + ownView * (1 - viewWeight);
}

void CameraTweenTrack::OnSequenceStart(const std::vector<Input>& inputs) {
    // A fresh mixer lets a replay take the camera's place as its start again.
    m_mixer = {};
    for (const Input& input : inputs) {
        if (auto* clip = dynamic_cast<CameraTweenClip*>(input.clip.Get())) {
            clip->behaviour.OnGraphStart(clip->duration);
        }
    }
}

void CameraTweenTrack::OnSequenceFrame(const std::vector<Input>& inputs) {
    if (auto* camera = dynamic_cast<Camera*>(target.Get())) m_mixer.ProcessFrame(inputs, *camera);
}

}  // namespace game
