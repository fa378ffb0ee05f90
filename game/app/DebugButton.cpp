/*
 * Handles a press in two steps: drawing notes it in a flag, and the frame hook later takes the
 * flag back and runs the action.
 */
#include "game/app/DebugButton.h"

#include "game/app/Debug.h"

namespace game {

COMPONENT(DebugButton)

void DebugButton::ButtonBase::onGUI() {
    if (DebugGui::Button(m_rect, m_label, m_style)) m_clicked = true;
}

void DebugButton::ButtonBase::onUpdate() {
    if (std::exchange(m_clicked, false)) onClicked();
}

void DebugButton::ButtonBase::onClicked() {
    Debug::Log("onClicked(){}", m_label);
}

void DebugButton::OnFrame() {
    // Goes through a copy, so an action may add or remove buttons.
    for (const auto& button : std::vector(m_buttonList)) button->onUpdate();
}

void DebugButton::OnDebugGui() {
    for (const auto& button : m_buttonList) button->onGUI();
}

}  // namespace game
