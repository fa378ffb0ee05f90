#pragma once

#include <functional>

#include "game/Game.h"

namespace game {

/// On the map's camera: it rises above a treasure, and dives into it while the game behind it
/// opens. Switched off, it stands still.
class MatchupMapCameraDive : public Component {
public:
    using Action = std::function<void()>;

    void OnWake() override;
    void OnFrame() override;
    void OnDisable() override;

    /// The callback runs when the dive begins. The wait above the target is in milliseconds; the
    /// flight takes the same time whatever is given.
    void doDive(Vec3 diveFrom, Vec3 diveTo, float moveTopTime, float waitTimeOnTop, float diveTime,
                Action callbackOnDiveFade);
    void Move();
    /// Back to where it was before the flight: nothing has opened.
    void Return();

    Vec3 DivePointFrom() const { return m_divePointFrom; }
    Vec3 DivePointTo() const { return m_divePointTo; }
    float RotationSpeed() const { return 60; }  // radians a second
    float MoveTopTime() const { return m_moveTopTime; }
    float DiveTime() const { return m_diveTime; }
    float WaitTimeOnTop() const { return m_waitTimeOnTop; }

private:
    void Dive();

    Vec3 m_divePointFrom{0}, m_divePointTo{0};
    float m_moveTopTime = 0, m_diveTime = 0, m_waitTimeOnTop = 0;
    Action m_callbackOnDiveFade;
    Vec3 m_homePosition{0};
    Quat m_homeRotation{1, 0, 0, 0};
    bool m_isAway = false;
};

}  // namespace game
