/*
 * Lets whatever enters the trigger act as a touch on the touch area, so the same conditions decide
 * about the swing.
 */
#include "game/batting/CubeTriggerSwing.h"

#include "game/app/Debug.h"
#include "game/batting/BattingTouchArea.h"

namespace game {

COMPONENT(CubeTriggerSwing)

void CubeTriggerSwing::OnBegin() {
    m_CenterBottom = World::Find("GuiLayer/CenterBottom");
}

void CubeTriggerSwing::OnFrame() {
    // Searches each frame until the area is found.
    if (m_TouchArea || !m_CenterBottom) return;
    const Ref<Node> area = m_CenterBottom->Find(NAME_TOUCHAREA);
    if (area) m_TouchArea = area->Get<BattingTouchArea>();
}

void CubeTriggerSwing::OnTriggerEnter(const Contact&) {
    Debug::Log("trigeeeeeeeeeeeeeeeeeer.");
    if (m_TouchArea) m_TouchArea->OnTouch();
}

}  // namespace game
