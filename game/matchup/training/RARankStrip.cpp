/*
 * Colours the rank marks up to the card's rank and scrolls the strip by its arrows. OnFrame shows
 * an arrow only while there is something left to scroll to on its side.
 */
#include "game/matchup/training/RARankStrip.h"

#include "game/cards/data/MemberParam.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(RARankStrip)

void RARankStrip::Show(int rarityRank, bool hasNewest) {
    for (size_t i = 0; i < m_RareMarkArray.size(); ++i) {
        // Mark i stands for rank RARITY_RANK_SS + i, so a card two ranks above SS has its first
        // three marks white.
        const bool isReached = rarityRank >= static_cast<int>(i) + MemberParam::RARITY_RANK_SS;
        m_RareMarkArray[i]->SetColour(isReached ? Colour::White : Colour::Grey);
    }
    m_RareMarkArray.back()->Owner().SetActive(hasNewest);
    m_RareMarkGrid->Layout();
    m_IconScrollView->Stop();
    m_IconScrollView->ResetPosition();
}

void RARankStrip::OnFrame() {
    const float place = m_IconScrollView->Position().x;
    const bool canMove = m_IconScrollView->Exceeds(toolkit::ScrollDirection::Horizontal);
    // The margin of 0.01 lets an arrow vanish even if scrolling stops a hair short of the end.
    m_LeftButton->SetActive(canMove && place > 0.01f);
    m_RightButton->SetActive(canMove && place < 0.99f);
}

bool RARankStrip::OnClick(const Node& button) {
    const bool isLeft = &button == &*m_LeftButton;
    if (!isLeft && &button != &*m_RightButton) return false;
    GuiSoundHelper::PlayNoSound();
    m_IconScrollView->Push(isLeft ? -m_fScrollDelta : m_fScrollDelta);
    return true;
}

}  // namespace game
