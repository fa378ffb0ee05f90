/*
 * Opens the dialog with its tween, effect and a delayed sound, and turns each button into an
 * action that waits for the close. Show stores the two actions; a click passes one of them to
 * Leave, which wraps it as the close callback and starts the closing animation.
 */
#include "game/batting/modes/BattingInterLeagueBattleDialog.h"

#include "game/app/SoundCalls.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(BattingInterLeagueBattleDialog)

void BattingInterLeagueBattleDialog::Show(Action onClickYes, Action onClickNo) {
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    SetCallback(std::move(onClickYes), std::move(onClickNo));
    Owner().SetLocalPosition(Vec3(0));
    m_dialog->Forward();
    m_dialog->ResetToBeginning();
    m_effect->SetActive(true);
    StartRoutine(PlayEffectSound());
    if (m_bAutoScreenFade) SetBackScreen(true, 1);
}

void BattingInterLeagueBattleDialog::SetCallback(Action onClickYes, Action onClickNo) {
    m_OnClickYes = std::move(onClickYes);
    m_OnClickNo = std::move(onClickNo);
}

Routine BattingInterLeagueBattleDialog::PlayEffectSound() {
    co_await Seconds(0.5f);
    SoundCalls::PlaySE("51", 1);
}

void BattingInterLeagueBattleDialog::Leave(const Action& action) {
    // Captures a copy, so the action stays intact even if it calls Show and thereby replaces the
    // stored ones.
    m_cCloseCallback = [action](int) {
        if (action) action();
    };
    PlayOutAnimation(nullptr);
}

void BattingInterLeagueBattleDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Leave(m_OnClickYes);
}

void BattingInterLeagueBattleDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Leave(m_OnClickNo);
}

void BattingInterLeagueBattleDialog::OnClickSelect(const Ref<Node>&, int) {
    GuiSoundHelper::PlayOKSound();
    // Closes without running either of the stored actions.
    Leave(nullptr);
}

void BattingInterLeagueBattleDialog::DoCloseCallback() {
    m_effect->SetActive(false);  // first: the callback may show it again
    UtilUIDialogBase::DoCloseCallback();
}

}  // namespace game
