/*
 * Follows a ball from aim to flight as the game's state changes. OnUpdate takes aim and type from
 * the input, then stamps the times of release and impact; the position queries turn a clock time
 * into a share of the way, and that into a place.
 */
#include "game/pitching/sling/BallStatus.h"

#include <algorithm>

#include "game/pitching/sling/SlingPitchingUtil.h"

namespace game::SlingPitching {

using BallUtil = SlingPitchingUtil::Ball;

void BallStatus::OnUpdate(const SlingPitchingInput& input, IngameState current, IngameState entered,
                          float now) {
    constexpr float usualSpeed = 140;
    switch (current) {
        case IngameState::PitcherPositioning:
            speed = usualSpeed;
            releasePos = input.pitcher.ReleasePosition;
            break;
        case IngameState::ThrowUI_SelectPitchType:
            Aim(input.ui);
            Choose(input.ui.selectedPitchType);
            break;
        case IngameState::PitcherThrowMotion:
            Aim(input.ui);
            // A quick flick: the last drag came together with the release.
            if (pitchType != input.ui.selectedPitchType) Choose(input.ui.selectedPitchType);
            break;
        case IngameState::BallMove_PitcherToImpactPos:
            // Stamped on entry alone: renewed in each frame, the start would move along with the
            // clock and the ball would stay in the hand.
            if (entered != current) break;
            atTimeOnStart = now;
            atTimeOnImpact = now + BallUtil::Speed2Time(speed);
            break;
        case IngameState::BallMove_BattingSuccess:
        case IngameState::PitchResult:
            rigidPos = input.ball.rigidBallPosition;
            break;
        default:
            break;
    }
}

// Type and speed change together, since the flight time is worked out from the speed.
void BallStatus::Choose(EPITCHTYPE type) {
    pitchType = type;
    speed = BallUtil::GetBallSpeed(type);
}

// Held at 0 before the release but not capped at 1, as the test for the catcher waits for 1.1.
// Halfway through the flight time it is 0.5.
float BallStatus::GetRateToImpactFromTime(float time) const {
    return std::max(0.0f, (time - atTimeOnStart) / BallUtil::Speed2Time(speed));
}

Vec3 BallStatus::GetBallPositionFromTime(float time) const {
    return PositionAt(GetRateToImpactFromTime(time));
}

Vec3 BallStatus::PositionAt(float rate) const {
    return BallUtil::GetBallPosition(pitchType, m_isLeftHand, releasePos, impactPos, rate);
}

}  // namespace game::SlingPitching
