/*
 * Switches the waiting sign on, with its fade wound back to the beginning, and off by deactivating
 * its node.
 */
#include "game/net/ConnectingUI.h"

namespace game {

COMPONENT(ConnectingUI)

void ConnectingUI::Show() {
    Owner().SetActive(true);
    m_Tween->Forward();
    m_Tween->ResetToBeginning();
}

void ConnectingUI::Hide() {
    Owner().SetActive(false);
}

void ConnectingUI::setColor(float r, float g, float b, float /*a*/) {
    m_Label->SetColour({r, g, b, m_Label->Alpha()});
}

}  // namespace game
