/*
 * Asks how a visit to the challenge world goes on and holds back the button for giving it up. Show
 * starts the opening with that button unusable, and DoOpenCallback starts the delay that makes it
 * usable. Either click handler stores its answer in m_nSelectNo before it plays the closing
 * animation.
 */
#include "game/events/challengeworld/EventWorldResumeDialog.h"

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(EventWorldResumeDialog)

void EventWorldResumeDialog::Show(CloseCallback closeCallback, bool autoScreenFade) {
    m_bAutoScreenFade = autoScreenFade;
    m_cCloseCallback = std::move(closeCallback);
    PlayInAnimation(nullptr);
    SetUsable(*m_RetireButton, false);
}

void EventWorldResumeDialog::DoOpenCallback() {
    UtilUIDialogBase::DoOpenCallback();
    // Comes after the base class's work, so the button is off whatever that did to it.
    m_RetireButton->SetEnabled(false);
    StartRoutine(DelayRetireButtonActive());
}

Routine EventWorldResumeDialog::DelayRetireButtonActive() {
    co_await Seconds(1.4f);
    // Without this check the button would come alive on a dialog that is already closing.
    if (!m_bButtonEnable) co_return;  // the player has chosen
    SetUsable(*m_RetireButton, true);
}

void EventWorldResumeDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    m_nSelectNo = nNum;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void EventWorldResumeDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
