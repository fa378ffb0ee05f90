#pragma once

#include "engine/effects/ParticleSystem.h"
#include "game/Game.h"

namespace game {

/// Two lights fly across the categories when nobody has touched them for half a minute, once a
/// visit.
class PrizeEasterEgg : public Component {
public:
    void OnFrame() override;

    /// Starts waiting anew, and hides the lights.
    void CountReset();

    FIELDS(m_Effect01, m_Effect02)

private:
    static constexpr float m_TimerCount = 30;  // seconds

    void ShowEffect();
    Routine HideEffect();

    Need<ParticleSystem> m_Effect01, m_Effect02;
    float m_Count = 0;
    bool m_IsShowEffect = false;
};

}  // namespace game
