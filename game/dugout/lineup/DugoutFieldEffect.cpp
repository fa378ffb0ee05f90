/*
 * Keeps a picture on top of a card's widget by copying its position, scale and size, and turns
 * itself off once the widget is gone or hidden.
 */
#include "game/dugout/lineup/DugoutFieldEffect.h"

namespace game {

COMPONENT(DugoutFieldEffect)

void DugoutFieldEffect::On(const Ref<Widget>& cWidget) {
    m_Widget = cWidget;
    m_tex->SetDepth(cWidget->Depth() + 1);
    Owner().SetActive(true);
    OnLate();
}

void DugoutFieldEffect::OnLate() {
    if (!m_Widget || !m_Widget->Owner().ActiveInTree()) return Off();
    Follow(*m_Widget);
}

void DugoutFieldEffect::Follow(const Widget& card) {
    Owner().SetPosition(card.Owner().Position());
    // Takes out the parent's scale: a card at 0.5 under a parent at 2 needs 0.25.
    const float scale = card.Owner().WorldScale().x / Owner().Parent()->WorldScale().x;
    Owner().SetLocalScale({scale, scale, 1});
    m_tex->SetSize(card.Width(), card.Height());
}

}  // namespace game
