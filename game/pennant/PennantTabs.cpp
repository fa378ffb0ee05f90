/*
 * Switches tabs between their chosen and unchosen pictures: TabManager goes through its tabs, and
 * each Tab hands the fitting sprite names of its parts to SetSprite.
 */
#include "game/pennant/PennantTabs.h"

#include "toolkit/Button.h"

namespace game::Baseball::Pennant {

void Tab::SelectTab(bool bSelect) const {
    for (const TabParam& part : m_lstTabParam) {
        SetSprite(*part.m_Sprite, bSelect ? part.strOnName : part.strOffString);
    }
}

void Tab::SetSprite(toolkit::SpriteView& btnSprite, const std::string& strSpriteName) {
    btnSprite.SetSprite(strSpriteName);
    btnSprite.SizeToSprite();
    const auto button = btnSprite.Get<toolkit::Button>();
    // A part without a button needs just the picture; with one, its normal and hover sprites have
    // to follow.
    if (!button) return;
    button->SetNormalSprite(strSpriteName);
    button->SetSprite(toolkit::ButtonState::Hover, strSpriteName);
}

void TabManager::SelectTab(int nIndex) const {
    // An index that no tab has, such as -1, leaves all unchosen; SetEnable throws for it.
    for (size_t i = 0; i < m_lstTabs.size(); ++i) {
        m_lstTabs[i].SelectTab(static_cast<int>(i) == nIndex);
    }
}

void TabManager::SetEnable(int nIndex, bool bEnable) const {
    m_lstTabs.at(static_cast<size_t>(nIndex)).SetActive(bEnable);
}

}  // namespace game::Baseball::Pennant
