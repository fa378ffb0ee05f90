/*
 * Switches the cup's reinforcement icon between two sprites and shows a message beside it if the
 * caller gives one.
 */
#include "game/dugout/lineup/DugoutReinforceIcon.h"

namespace game {

COMPONENT(DugoutReinforceIcon)

void DugoutReinforceIcon::Setup(REINFORCE_ICON_TYPE type) {
    m_ReinforceIcon->SetSprite(type == REINFORCE_ICON_TYPE::USE ? m_strUseSpriteName
                                                                : m_strDefaultSpriteName);
    m_ReinforceIcon->SizeToSprite();
    m_ReinforceInformation->Owner().SetActive(false);
}

void DugoutReinforceIcon::Setup(const std::string& strMsg, REINFORCE_ICON_TYPE type) {
    // Has to come first: it switches the message off, which the lines below undo.
    Setup(type);
    m_ReinforceInformation->SetText(strMsg);
    m_ReinforceInformation->Owner().SetActive(true);
}

}  // namespace game
