/*
 * Ties the pitcher list to the duel. The pitchers come from the scene, a change goes to
 * PitchingController, and the question goes to the confirm dialog. While the list is open, the
 * other controls of the duel are put away.
 */
#include "game/pitching/duel/PitcherChangeDialog.h"

#include "game/pitching/duel/PitchingController.h"
#include "game/pitching/duel/PitchingScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(PitcherChangeDialog)
COMPONENT(PitcherChangeConfirmDialog)

const PitcherChoice::PitcherList& PitcherChangeDialog::Pitchers() const {
    return m_Scene->Pitchers();
}

void PitcherChangeDialog::ShowChangeUI(bool isShow) {
    PitcherChoice::ShowChangeUI(isShow);
    // Read back from the node, since the base class can refuse to open; the controls then stay as
    // they are.
    const bool isOpen = m_PitcherList->Active();
    if (isOpen != isShow) return;  // it may not open now
    const auto& duel = PitchingController::I();
    duel->SetSelectBallGesture(!isOpen);
    m_Scene->ShowFooter(!isOpen);
    duel->ShowPlayerInfo(!isOpen);
    duel->CoursePanel->SetActive(!isOpen);
    duel->Status()->ShowGaugeUI(!isOpen);
}

void PitcherChangeConfirmDialog::PlayCloseSound() const {
    GuiSoundHelper::PlayOKSound();
}

void PitcherChangeDialog::Change(int number) {
    // ChangePitcher has checked the range before it calls this.
    PitchingController::I()->ChangePitcherType(Pitchers()[static_cast<size_t>(number)]);
}

void PitcherChangeDialog::Ask(const PitcherCell& cell, int number) {
    GUIOverlayManager::I()->GetDialog<PitcherChangeConfirmDialog>()->Show(cell, number);
}

}  // namespace game
