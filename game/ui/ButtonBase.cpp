/*
 * Plays a button's sound by its number and sways an arrow sideways around the place it had at the
 * start.
 */
#include "game/ui/ButtonBase.h"

#include "game/app/FrameSteps.h"
#include "game/app/SoundCalls.h"
#include "game/app/TransformExtension.h"

namespace game {

COMPONENT(ButtonBase)
COMPONENT(ButtonArrow)

void ButtonBase::playSe() const {
    if (m_SeId != SeId::NONE) SoundCalls::PlaySE(fmt::format("{}", static_cast<int>(m_SeId)), 1);
}

void ButtonArrow::OnFrame() {
    if (m_updateMode == UpdateMode::AUTO) updateAnimation();
}

void ButtonArrow::updateAnimation() {
    // Wrapping at 360 keeps the angle small; at the default 10 degrees a step, 36 steps make one
    // full sway.
    m_angle = std::fmod(m_angle + m_angleSpd * static_cast<float>(FrameSteps()), 360.0f);
    TransformExtension::SetLocalPositionX(Owner(),
                                          m_orgPos.x + std::sin(glm::radians(m_angle)) * m_radius);
}

}  // namespace game
