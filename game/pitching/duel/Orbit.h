#pragma once

#include "game/play/ball/PitchingParam.h"

namespace game {

/// The way of a pitch: straight on at first, then it breaks. In metres and seconds; the plate lies
/// at z = 0, the pitcher at larger z.
///
/// First Init, then SetStartEnd, then SetRate.
class Orbit {
public:
    static constexpr float ShortestTime = 0.56f;

    void Init(const PitchingParam& param);
    /// It ends beside the point at which one aims, by what it breaks.
    void SetStartEnd(Vec3 start, Vec3 end);
    /// How much of its break it takes, 0 to 1. A ball too slow to arrive keeps its last way.
    void SetRate(float rate);

    /// From 0, the hand, to 1, the end.
    Vec3 Evaluate(float t) const;
    float TotalTime() const { return std::max(m_ThrowTimeBase + m_ThrowTimeChange, ShortestTime); }
    Vec3 EndVelocity() const { return m_EndVelocity; }

    Vec3 GetChangePos() const { return m_Param.changeMovingDistanceMax * m_LevelRate; }
    static Vec3 ReviseEndPoint(Vec3 pos);  // within reach of the catcher

    Vec3 StartPoint{0}, EndPoint{0};

private:
    PitchingParam m_Param;
    float m_LevelRate = 0;
    float m_ThrowTimeBase = 0, m_ThrowTimeChange = 0;
    float m_ChangeAirResistance = 0;
    Vec3 m_BaseEndPos{0};
    Vec3 m_StartVelocity{0}, m_BaseEndVelocity{0}, m_EndVelocity{0};
    Vec3 m_vBaseMovingAcceleration{0}, m_vChangeMovingAcceleration{0};  // without z
};

}  // namespace game
