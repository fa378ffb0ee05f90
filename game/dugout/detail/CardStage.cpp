/*
 * Makes one card view at a time, keeps it out of sight until its front image has loaded, and takes
 * it down again. Create must come first, since LetForget and Hide work on the card it has stored.
 * Hide leaves the card in place, so Destroy has to follow it.
 */
#include "game/dugout/detail/CardStage.h"

#include "engine/core/Resources.h"
#include "game/cards/CardUISubAbilityDialog.h"
#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/DugoutData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/Panel.h"

namespace game {

const Ref<CardUI>& CardStage::Create(const Chara& card, const Ref<Node>& parent,
                                     Card_Util::ViewType type) {
    // The old card goes first, while m_isLarge still describes it.
    Destroy();
    GUIOverlayManager::I()->SetCardTexture();
    m_Card = Card_Util::CreateCard(card->season, parent);
    m_isLarge = card->HasEffectOrAnimation();
    if (!m_Card) return m_Card;
    m_Card->SetViewType(type);
    if (const auto dialog = parent->GetAbove<toolkit::Panel>()) m_Card->Depth(dialog->depth + 1);
    m_Card->Owner().SetActive(false);
    m_Card->SetCallbackOnCompleteLoadFrontImage(
        Bind(m_Card.Get(), [shown = m_Card] { shown->Owner().SetActive(true); }));
    return m_Card;
}

void CardStage::LetForget(const Chara& card) {
    if (!m_Card) return;
    const auto refill = Bind(m_Card.Get(), [shown = m_Card, card] { shown->UpdateCardData(card); });
    m_Card->SetCallbackOnShowForgetSubAbility([shown = m_Card, refill] {
        const auto dialog = Dialog<CardUISubAbilityDialog>();
        // A second tap while the dialog is up does nothing.
        if (!dialog || dialog->bAcicve()) return;
        GuiSoundHelper::PlayOKSound();
        shown->StartRoutine(dialog->Show(refill));
    });
}

void CardStage::Hide(Action callback) {
    // A card whose front image hasn't loaded is still inactive and has nothing to animate, so
    // leaving doesn't wait for it.
    if (!m_Card || !m_Card->Owner().Active()) return callback();
    m_Card->PauseEffectOrAnimation();
    m_Card->Hide(std::move(callback));
}

void CardStage::Destroy() {
    if (!m_Card) return;
    World::Destroy(&m_Card->Owner());
    m_Card = nullptr;
    // The search for unused resources is kept to cards with effects or animations.
    if (!m_isLarge) return;
    constexpr int MOST = 4;
    if (++Dugout::DugoutData::countGC > MOST) Dugout::DugoutData::countGC = 0;
    Resources::DestroyUnused();
}

}  // namespace game
