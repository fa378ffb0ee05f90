/*
 * Blends the particles' start colour every frame from blue at t = 0 to yellow at t = 1, holding t
 * within that range.
 */
#include "game/play/ball/RisingFire.h"

namespace game {

COMPONENT(RisingFire)

void RisingFire::OnFrame() {
    constexpr float Alpha = 180 / 255.f;
    const float part = glm::clamp(t, 0.0f, 1.0f);
    // The opacity is fixed at about 0.71; that of the two colours isn't used.
    m_Color = {glm::mix(m_Blue.r, m_Yellow.r, part), glm::mix(m_Blue.g, m_Yellow.g, part),
               glm::mix(m_Blue.b, m_Yellow.b, part), Alpha};
    m_Particle->startColour = m_Color;
}

}  // namespace game
