/*
 * Stores the caller's callback before opening, and the pressed number before closing.
 */
#include "game/ui/OpinionBoxConfirmDialog.h"

#include "game/app/SoundCalls.h"

namespace game {

COMPONENT(OpinionBoxConfirmDialog)

void OpinionBoxConfirmDialog::Show(std::function<void(int)> closeCallback) {
    m_cCloseCallback = std::move(closeCallback);
    PlayInAnimation(nullptr);
}

void OpinionBoxConfirmDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    m_nSelectNo = nNum;
    // Another number than YES or NO closes the dialog without a sound.
    if (nNum == YES) SoundCalls::PlayOKSound();
    if (nNum == NO) SoundCalls::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
