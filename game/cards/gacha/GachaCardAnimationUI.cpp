/*
 * Shows the drawn cards one by one, paced by clips whose events arrive in the OnAnimationEvent
 * methods. PlayCardAnimation starts the card clip and a routine that calls EndShowCardCallback
 * once both clip and card are done; the upgrade clip has no such routine and ends through
 * OnAnimationEvent_EndUpgradeRarity. While the player skips, the focusing lines, the front cover
 * and the light sweep stay away.
 */
#include "game/cards/gacha/GachaCardAnimationUI.h"

#include "engine/motion/Tween.h"
#include "game/cards/gacha/GachaAnimator.h"
#include "game/cards/gacha/GachaData.h"

namespace game {

COMPONENT(GachaCardAnimationUI)

using Gacha::GachaData;

// Thumbnails

void GachaCardAnimationUI::SetupThumbnailLayout(int count) {
    // Ten entries get size 96 in lines of 5, twenty get 88 in lines of 5, and twenty-five get 80
    // in lines of 7.
    const int size = count <= 14 ? 96 : count <= 21 ? 88 : 80;
    const int perLine = count <= 3 ? 3 : count <= 21 ? 5 : 7;
    for (const auto& thumbnail : m_CharaThumbnails) thumbnail->SetSize(size, size);
    m_ThumbnailsGrid->cellWidth = m_ThumbnailsGrid->cellHeight = static_cast<float>(size);
    m_ThumbnailsGrid->perLine = perLine;
    m_ThumbnailsGrid->Layout();
}

void GachaCardAnimationUI::HideCharaThumbnails() {
    for (const auto& thumbnail : m_CharaThumbnails) thumbnail->Owner().SetActive(false);
}

void GachaCardAnimationUI::ShowCharaThumbnailImage(int index) {
    // An entry beyond the last thumbnail is passed over.
    if (index < 0 || index >= std::ssize(m_CharaThumbnails)) return;
    m_CharaThumbnails[static_cast<size_t>(index)]->Owner().SetActive(true);
    m_ThumbnailsGrid->Layout();
}

// Cards

void GachaCardAnimationUI::PlayCardAnimation(const Ref<CardUI>& cardUI) {
    m_CharaCardCover->SetActive(bool(cardUI));
    m_ItemCardCover->SetActive(!cardUI);
    m_cardUI = cardUI;
    // Cleared before the routine starts: left set by the last card, it would let WaitForEnd pass
    // before this clip is over.
    m_isEndGachaCardAnimation = false;
    // A wait still running for the card before would call back as well, and the callback would
    // come twice.
    StopRoutines("WaitForEnd");
    StartRoutine(WaitForEnd(), "WaitForEnd");
    m_CardAnimation->Play("GachaCardAnimation");
}

/// A card that moves may take longer than the clip.
Routine GachaCardAnimationUI::WaitForEnd() {
    while (!m_isEndGachaCardAnimation || (m_cardUI && m_cardUI->IsAnimationPlaying())) {
        co_await NextFrame();
    }
    co_await EndOfFrame();
    if (EndShowCardCallback) EndShowCardCallback();
}

void GachaCardAnimationUI::PlayUpgradeRarityCardAnimation() {
    m_CardAnimation->Play("GachaUpgradeRarityCardAnimation");
}

void GachaCardAnimationUI::StartLightSweepIfNeed() {
    const auto* const entry = GachaData::GetCurrentGachaCharaData();
    // The entry is null behind the last one, where IsLastChara is still true, so it is checked
    // first.
    if (!entry || entry->IsItem() || !GachaData::IsLastChara() || GachaData::IsSkipping()) return;
    m_LightSweepCard->Owner().SetActive(true);
    m_LightSweepCard->Forward();
    m_LightSweepCard->ResetToBeginning();
}

// Events

void GachaCardAnimationUI::OnAnimationEvent_ShowUpgradeRarityCard() {
    if (ShowUpgradeRarityCard) ShowUpgradeRarityCard();
}

void GachaCardAnimationUI::OnAnimationEvent_ShowOrHideEffectFocusingLine() {
    m_EffectFocusingLine->SetActive(!GachaData::IsSkipping());
}

void GachaCardAnimationUI::OnAnimationEvent_ShowOrHideCardFrontCover() {
    m_CardFrontCoverParent->SetActive(!GachaData::IsSkipping());
}

void GachaCardAnimationUI::OnAnimationEvent_PlayShowCardSE() {
    m_GachaAnimator->PlaySE("19");
}

void GachaCardAnimationUI::OnAnimationEvent_PlayRarityUpSE() {
    m_GachaAnimator->PlaySE("gacha_05");
}

void GachaCardAnimationUI::OnAnimationEvent_ShakeCamera() {
    Tween::Shake(m_UICamera, m_CameraShakeAmount, {.seconds = m_CameraShakeTime});
}

void GachaCardAnimationUI::OnAnimationEvent_EndUpgradeRarity() {
    if (EndUpgradeRarityCallback) EndUpgradeRarityCallback();
}

void GachaCardAnimationUI::OnAnimationEvent_StartLightSweep() {
    const auto* const entry = GachaData::GetCurrentGachaCharaData();
    // With a dummy the sweep is left to OnAnimationEvent_StartLightSweepAfterRarityUp, when the
    // better card is there.
    if (entry && !entry->HasDummyChara()) StartLightSweepIfNeed();
}

}  // namespace game
