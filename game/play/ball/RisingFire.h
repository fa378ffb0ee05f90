#pragma once

#include "engine/effects/ParticleSystem.h"
#include "game/Game.h"

namespace game {

/// Colours the fire around a rising ball: blue while it skims the ground, yellow at the plate.
class RisingFire : public Component {
public:
    void OnBegin() override { m_Color = m_Blue; }
    void OnFrame() override;

    float t = 0;  // 0 blue to 1 yellow

    FIELDS(m_Particle)

private:
    Need<ParticleSystem> m_Particle;
    Colour m_Blue{190 / 255.f, 1, 1, 1};
    Colour m_Yellow{1, 230 / 255.f, 132 / 255.f, 1};
    Colour m_Color;
};

}  // namespace game
