#pragma once

#include <memory>

#include "game/play/players/BatterParam.h"

namespace game {

/// The timing circle of the pitching duel: it shrinks and grows round the area at which the pitcher
/// aims, in a rhythm that is the batter's own.
class CircleEffect : public Component {
public:
    static constexpr float MINSCALE = 0.4f;
    static constexpr float MAXSCALE = 1.2f;

    /// `rate`: 0 slow, 1 without any time.
    void Init(const Ref<Node>& target, float rate, const BatterParam& batter);
    void Show(int area);  // 1 to 9
    void Stop();          // as it is now
    void Hide();
    void ChangeColor(Colour color);

    static Vec3 GetBatPositionByArea(int area, bool isRight);
    static Vec3 GetBatRotateByArea(int area);  // degrees

    float SizeRate() const { return m_SizeRate; }  // 0 when it is smallest, 1 when largest

    Ref<Node> Bat;

    FIELDS(Bat)

private:
    Routine Pulse(int area);
    void Effect(float from, float to, float time, int area);

    Ref<Node> m_TargetObject;
    float m_MinStayTime = 0, m_MaxMoveTime = 0, m_MaxStayTime = 0, m_MinMoveTime = 0;  // seconds
    float m_MinSizeRate = 1, m_MaxSizeRate = 1, m_TimeRate = 1;
    bool IsStop = false;
    float m_SizeRate = 0;
};

}  // namespace game
