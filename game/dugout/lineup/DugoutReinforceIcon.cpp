#include "game/dugout/lineup/DugoutReinforceIcon.h"

namespace game {

COMPONENT(DugoutReinforceIcon)

void DugoutReinforceIcon::Setup(Type rt) {
    m_ReinforceIcon->SetSprite(rt == Type::USE ? m_strUseSpriteName : m_strDefaultSpriteName);
    m_ReinforceIcon->SizeToSprite();
    m_ReinforceInformation->Owner().SetActive(false);
}

void DugoutReinforceIcon::Setup(const std::string& strMsg, Type rt) {
    Setup(rt);
    m_ReinforceInformation->Owner().SetActive(true);
    m_ReinforceInformation->SetText(strMsg);
}

}  // namespace game
