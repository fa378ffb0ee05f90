/*
 * Moves a share between 0 and 1 towards the pressed or released state and scales the node by it.
 */
#include "toolkit/PressScale.h"

#include <algorithm>

#include "engine/core/ClassInfo.h"
#include "engine/core/Time.h"

namespace toolkit {

COMPONENT(PressScale)

void PressScale::OnPress(const Press&, bool down) {
    // Read only at rest: a press during the way back would otherwise store a shrunken scale.
    if (down && m_share == 0) m_rest = Owner().LocalScale();
    m_down = down;
}

void PressScale::OnFrame() {
    const float goal = m_down ? 1.0f : 0.0f;
    if (m_share == goal) return;
    // At 0.06 seconds, a frame of 0.03 goes half the way: a scale of 0.95 shows as 0.975.
    const float step = seconds > 0 ? Time::RealDelta() / seconds : 1;
    m_share = m_down ? std::min(m_share + step, 1.0f) : std::max(m_share - step, 0.0f);
    Show();
}

void PressScale::OnDisable() {
    // Jumps back at once instead of waiting for further frames.
    m_down = false;
    if (m_share == 0) return;
    m_share = 0;
    Show();
}

void PressScale::Show() {
    Owner().SetLocalScale(m_share == 0 ? m_rest : m_rest * (1 + (scale - 1) * m_share));
}

}  // namespace toolkit
