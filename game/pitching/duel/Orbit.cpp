/*
 * Computes the flight of a pitch as two stretches of constant acceleration that meet at
 * m_BaseEndPos. Init takes the values for the level, SetStartEnd fixes both ends, SetRate solves
 * times, speeds and accelerations, and Evaluate only reads what SetRate left. Drag acts along z;
 * bend and break act across it.
 */
#include "game/pitching/duel/Orbit.h"

#include <algorithm>
#include <cmath>

#include "game/play/ball/PitchingUtil.h"

namespace game {

namespace {

/// Where something is after that time, with its speed at first and what slows or turns it.
Vec3 After(float time, Vec3 place, Vec3 velocity, Vec3 acceleration) {
    return place + velocity * time + acceleration * (time * time / 2);
}

}  // namespace

void Orbit::Init(const PitchingParam& param) {
    m_Param = param;
    // Levels count from 1 and entries from 0, so level 1 reads entry 0.
    m_Param.baseMovingDistance.y = PitchingUtil::Entry(param.baseYRate, param.level - 1);
    m_LevelRate = PitchingUtil::Entry(param.changeRate, param.level - 1);
}

void Orbit::SetStartEnd(Vec3 start, Vec3 end) {
    StartPoint = start;
    // The break is added before the clamp: aiming at x = 0.4 with a break of 0.3 ends at 0.5, not
    // 0.7.
    EndPoint = ReviseEndPoint(end + GetChangePos());
}

Vec3 Orbit::ReviseEndPoint(Vec3 pos) {
    return {std::clamp(pos.x, -0.5f, 0.5f), std::clamp(pos.y, 0.3f, 1.3f), 0};
}

void Orbit::SetRate(float rate) {
    const float baseDrag = m_Param.baseAirResistance;
    const float changeDrag = baseDrag + (m_Param.changeAirResistanceMax - baseDrag) * rate;
    const float distance = std::abs(StartPoint.z - EndPoint.z);
    const float before = m_Param.changePosRate * distance;
    // From km/h to m/s: 144 becomes 40.
    const float speed = m_Param.speed / 3.6f;
    // The square of the speed falls by twice the drag times the way: 40 m/s with a drag of 5 over
    // 10 m leaves 1500, about 38.7 m/s.
    const float squareBefore = speed * speed - 2 * baseDrag * before;
    const float squareEnd = squareBefore - 2 * changeDrag * (distance - before);
    // Leaves before a member is written, which keeps the last way whole.
    if (!(speed > 0 && squareBefore > 0 && squareEnd >= 0)) return;
    const float baseEndSpeed = std::sqrt(squareBefore), endSpeed = std::sqrt(squareEnd);

    // Under constant drag the mean speed is halfway between the first and the last.
    m_ThrowTimeBase = before / ((speed + baseEndSpeed) / 2);
    m_ThrowTimeChange = (distance - before) / ((baseEndSpeed + endSpeed) / 2);
    m_ChangeAirResistance = changeDrag;
    const float time = m_ThrowTimeBase + m_ThrowTimeChange;
    const auto flat = [](Vec3 vector) { return Vec3(Vec2(vector), 0); };
    const Vec3 bend = flat(m_Param.baseMovingDistance + m_Param.gravity * (time * time / 2));
    const Vec3 change = flat(m_Param.changeMovingDistanceMax * rate);
    m_vBaseMovingAcceleration = 2.0f * bend / (time * time);
    m_vChangeMovingAcceleration = m_vBaseMovingAcceleration;
    if (m_ThrowTimeChange > 0) {
        m_vChangeMovingAcceleration += 2.0f * change / (m_ThrowTimeChange * m_ThrowTimeChange);
    }

    // Bend and break are taken off first, so the ball meets EndPoint in x and y at whatever rate.
    m_StartVelocity = (flat(EndPoint - StartPoint) - bend - change) / time;
    m_BaseEndVelocity = m_StartVelocity + m_vBaseMovingAcceleration * m_ThrowTimeBase;
    m_EndVelocity = m_BaseEndVelocity + m_vChangeMovingAcceleration * m_ThrowTimeChange;
    m_StartVelocity.z = -speed;
    m_BaseEndVelocity.z = -baseEndSpeed;
    m_EndVelocity.z = -endSpeed;
    m_BaseEndPos = After(m_ThrowTimeBase, StartPoint, m_StartVelocity, m_vBaseMovingAcceleration);
    // The acceleration above has no z, so the drag is missing from that z; the exact distance
    // replaces it.
    m_BaseEndPos.z = StartPoint.z - before;
}

Vec3 Orbit::Evaluate(float t) const {
    // A share of the computed flight, not of TotalTime, which can be longer through ShortestTime.
    const float time = (m_ThrowTimeBase + m_ThrowTimeChange) * t;
    if (time < m_ThrowTimeBase) {
        return After(time, StartPoint, m_StartVelocity,
                     m_vBaseMovingAcceleration + Vec3(0, 0, m_Param.baseAirResistance));
    }
    return After(time - m_ThrowTimeBase, m_BaseEndPos, m_BaseEndVelocity,
                 m_vChangeMovingAcceleration + Vec3(0, 0, m_ChangeAirResistance));
}

}  // namespace game
