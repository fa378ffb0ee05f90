/*
 * Plays full-screen announcements for the modes of the slot event. The public routines choose a
 * bundle and a picture name, the two for a beginning also play a cheer, and all end in
 * ShowCutinAnimation, which shows the picture, awaits the animation and hides everything again
 * through Setup.
 */
#include "game/events/miracle/top/CutInUI.h"

#include "game/events/miracle/Pictures.h"
#include "game/pennant/events/SlotSymbols.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::FruitsRush {

COMPONENT(FruitsRush::CutInUI)

void CutInUI::Setup() {
    m_CutIn->Owner().SetActive(false);
    m_FadeBackImage->SetActive(false);
    m_MiracleZoneBattleCount->Owner().SetActive(false);
}

// The picture name is taken by value, so the routine owns it while it is suspended.
Routine CutInUI::ShowCutinAnimation(AssetBundleId bundle, std::string picture) {
    Pictures::ShowInItsSize(*m_Picture, bundle, picture);
    m_CutIn->Owner().SetActive(true);
    m_FadeBackImage->SetActive(true);
    co_await m_CutIn->ShowHide();
    m_Picture->SetTexture(nullptr);
    // This also hides the battle count, which only ShowMiracleZoneEffect turns on.
    Setup();
}

Routine CutInUI::ShowTobboRashEffect(bool isCompleteRouteAnimation) {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::CHEER_6);
    if (isCompleteRouteAnimation) {
        co_await ShowCutinAnimation(AssetBundleId::MIRACLE_SLOT, "font_TOBBOrush_B");
    } else {
        co_await ShowCutinAnimation(AssetBundleId::MIRACLE_BATTING, "font_TOBBOrush");
    }
}

Routine CutInUI::ShowMiracleZoneEffect(int bonusMode, int battleCount) {
    // The sprite comes first because the next call sizes the view to it: a count of 3 shows num_3.
    m_MiracleZoneBattleCount->SetSprite(fmt::format("num_{}", battleCount));
    m_MiracleZoneBattleCount->SizeToSprite();
    m_MiracleZoneBattleCount->Owner().SetActive(true);
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::CHEER_6);
    const std::string picture = "cutin_" + SlotSymbols::NameOf(bonusMode);
    co_await ShowCutinAnimation(AssetBundleId::MIRACLE_SLOT, picture);
}

Routine CutInUI::ShowTobboRashFinishEffect() {
    co_await ShowCutinAnimation(AssetBundleId::MIRACLE_SLOT, "rush_end");
}

Routine CutInUI::ShowMiracleZoneFinishEffect() {
    co_await ShowCutinAnimation(AssetBundleId::MIRACLE_SLOT, "miracle_end");
}

}  // namespace game::FruitsRush
