/*
 * Shows a rarity sprite, plays the matching clip and calls back at its end; without a player or
 * clip, Show finishes at once.
 */
#include "game/cards/CardEvolution.h"

#include "engine/motion/ClipPlayer.h"

namespace game {

COMPONENT(CardEvolution)

void CardEvolution::Show(const std::string& rarityName, std::function<void()> callback) {
    m_EvolutionCallback = std::move(callback);
    Rarity->SetSprite(rarityName);
    Rarity->Owner().SetActive(true);
    const Ref<ClipPlayer> player = Get<ClipPlayer>();
    const auto* clip = player ? player->FindEnding(strEndAnimName) : nullptr;
    if (!clip) return FinishAnimation();
    player->Play(clip->Name());
}

void CardEvolution::FinishAnimation() {
    Rarity->Owner().SetActive(false);
    // Called through a copy, so the callback may start another Show, which replaces the member.
    if (const auto callback = m_EvolutionCallback) callback();
}

}  // namespace game
