/*
 * Computes the place of a pitched ball at a given time from values fixed in the constructor. The
 * flight has three pieces: to the change point, on to the impact point, and straight on to m_end.
 * SecondStage tells the first two apart, and Height replaces y for METEOR and RISING.
 */
#include "game/play/ball/PitchPath.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace game {

namespace {

constexpr float RightAngle = std::numbers::pi_v<float> / 2;
constexpr float MeteorHeight = 5;     // above the straight line, at the widest point
constexpr float RisingMiddle = 0.5f;  // height at which a rising ball turns upwards
constexpr float RiseY = -2;
constexpr float LowLimitY = 0.15f;  // it never touches the ground

}  // namespace

PitchPath::PitchPath(Kind kind, Vec3 start, Vec3 impact, Vec2 amount, float changePos,
                     float seconds)
    : kind(kind),
      m_start(start),
      m_change(start + (impact - start) * changePos),
      m_impact(impact),
      m_amount(amount),
      m_changePos(changePos),
      m_flightTime(seconds) {
    // A NORMAL ball is at m_change plus the whole bow when the second stage begins, so this points
    // from there to the impact.
    const Vec3 direction = impact - (m_change + Vec3(amount, 0));
    // Stretches the direction to 3 in z: with a direction.z of -6 the factor is 0.5. The z must
    // not be 0.
    m_end = impact + direction * std::abs(END_POSITION_Z / direction.z);
}

float PitchPath::CalcThroughTimeRate() const {
    // Keeps the mean speed along z: 3 beyond the impact after a way of 18 takes a sixth of the
    // flight time.
    return std::abs(m_end.z - m_impact.z) / std::abs(m_start.z - m_impact.z);
}

float PitchPath::SecondStage(float seconds) const {
    // With a change position of 0.5 and a flight of 1 s, 0.75 s gives 0.5 and 0.25 s gives -0.5.
    return (seconds / m_flightTime - m_changePos) / (1 - m_changePos);
}

Vec3 PitchPath::At(float seconds) const {
    if (seconds >= m_flightTime) {
        const float t = (seconds - m_flightTime) / (m_flightTime * CalcThroughTimeRate());
        // Past its end the ball stays at m_end.
        return glm::mix(m_impact, m_end, std::min(t, 1.0f));
    }
    const float second = SecondStage(seconds);
    const bool isSecond = second >= 0;
    const float t = isSecond ? second : seconds / (m_flightTime * m_changePos);
    Vec3 place = isSecond ? glm::mix(m_change, m_impact, t) : glm::mix(m_start, m_change, t);
    if (kind == Kind::NORMAL) {
        // The bow is 0 at the start and at the impact. Sine and cosine are both 1 and level at the
        // change point, so the two pieces join without a kink.
        place +=
            Vec3(m_amount, 0) * (isSecond ? std::cos(t * RightAngle) : std::sin(t * RightAngle));
    } else {
        place.y = Height(t, isSecond);
    }
    return place;
}

float PitchPath::Height(float t, bool secondStage) const {
    const float out = std::sin(t * RightAngle), back = std::cos(t * RightAngle);
    if (kind == Kind::METEOR) {
        return secondStage ? glm::mix(m_change.y, m_impact.y, t) + MeteorHeight * back
                           : glm::mix(m_start.y, m_change.y, t) + MeteorHeight * out;
    }
    // At the change point the first stage gives 0.5 - 2 = -1.5, which the limit lifts to 0.15. The
    // second starts from m_amount.y - 1.5, so both meet at the limit while m_amount.y is at most
    // 1.65.
    const float height =
        secondStage ? back * m_amount.y + glm::mix(RisingMiddle, m_impact.y, t) + RiseY * (1 - t)
                    : glm::mix(m_start.y, RisingMiddle, t) - out * RiseY * RiseY * 0.5f;
    return std::max(height, LowLimitY);
}

}  // namespace game
