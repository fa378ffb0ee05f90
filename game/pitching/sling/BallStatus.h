#pragma once

#include "game/pitching/sling/SlingPitchingInput.h"

namespace game::SlingPitching {

/// The pitched ball: what is thrown, where to, and how far it has come.
class BallStatus {
public:
    void OnUpdate(const SlingPitchingInput& input, IngameState current, IngameState entered,
                  float now);
    void SetLeftHand(bool isLeftHand) { m_isLeftHand = isLeftHand; }

    float Speed() const { return speed; }  // km/h
    Vec3 ReleasePos() const { return releasePos; }
    Vec3 ImpactPos() const { return impactPos; }  // where it is aimed at, over the plate
    Vec3 RigidPos() const { return rigidPos; }    // once it was hit
    EPITCHTYPE PitchType() const { return pitchType; }
    float AtTimeOnImpact() const { return atTimeOnImpact; }

    /// 0 in the hand, 1 over the plate.
    float GetRateToImpactFromTime(float time) const;
    Vec3 GetBallPositionFromTime(float time) const;
    /// On its way, as it would fly now.
    Vec3 PositionAt(float rate) const;
    bool IsBallReachImpactPos(float now) const { return GetRateToImpactFromTime(now) >= 1; }
    bool IsBallReachCathcerPos(float now) const { return GetRateToImpactFromTime(now) >= 1.1f; }

private:
    void Aim(const SlingPitchingInput::UI& ui) { impactPos = Vec3(ui.TouchPos_BallThrowPad, 0); }
    void Choose(EPITCHTYPE type);

    float speed = 140;
    Vec3 releasePos{0}, impactPos{0}, rigidPos{0};
    float atTimeOnStart = 0;   // of the release
    float atTimeOnImpact = 0;  // of its way over the plate
    EPITCHTYPE pitchType = EPITCHTYPE::STRAIGHT;
    bool m_isLeftHand = false;
};

}  // namespace game::SlingPitching
