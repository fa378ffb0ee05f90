#pragma once

#include "game/Game.h"

namespace game {

/// The way of a pitched ball through the air: from the hand to where its bow is widest, back to the
/// impact point, and a little beyond. Plain numbers, without a scene.
struct PitchPath {
    /// Meteors fall from far above; rising balls skim over the ground and climb.
    INNER_ENUM(Kind, NORMAL, METEOR, RISING)

    static constexpr float END_POSITION_Z = -3;  // how far it flies on behind the impact point

    PitchPath() = default;
    /// `amount` is the bow to the side and up, `changePos` the share of the way at which it is
    /// widest, `seconds` the time until the ball is at the impact point.
    PitchPath(Kind kind, Vec3 start, Vec3 impact, Vec2 amount, float changePos, float seconds);

    Vec3 At(float seconds) const;
    float Seconds() const { return m_flightTime * (1 + CalcThroughTimeRate()); }  // to its end
    float FlightTime() const { return m_flightTime; }
    /// How long the last piece takes, as a share of the flight.
    float CalcThroughTimeRate() const;
    /// 0 to 1 on the way from the widest point to the impact point; below and above it otherwise.
    float SecondStage(float seconds) const;

    Kind kind = Kind::NORMAL;

private:
    float Height(float t, bool secondStage) const;

    Vec3 m_start{0}, m_change{0}, m_impact{0}, m_end{0};
    Vec2 m_amount{0};
    float m_changePos = 0.5f;
    float m_flightTime = 1;
};

}  // namespace game
