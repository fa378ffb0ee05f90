/*
 * Puts the banner of the chosen bonus type on the header and passes clicks on to the callback that
 * Setup stored.
 */
#include "game/batting/modes/BattingBonusUI.h"

#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BattingBonusUI)

void BattingBonusUI::Setup(MatchupData::BONUSTYPE eType, Action pauseCallback) {
    const bool isSlot = eType == MatchupData::BONUSTYPE::SLOT;
    Ref<Texture>& banner = isSlot ? m_Slot : m_Stepup;
    // Each banner is loaded once and kept in its member, so another Setup with the same type uses
    // it again.
    if (!banner) {
        banner = AssetBundleManager::order()->Load<Texture>(
            AssetBundleId::BATTING2016, isSlot ? "bg_battingbonus" : "bg_stepupbonus");
    }
    m_Header->SetTexture(banner);
    m_PauseCallback = std::move(pauseCallback);
}

void BattingBonusUI::OnDestroy() {
    if (m_Header) m_Header->SetTexture(nullptr);
}

void BattingBonusUI::OnClickMisc(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    if (m_PauseCallback) m_PauseCallback();
}

}  // namespace game
