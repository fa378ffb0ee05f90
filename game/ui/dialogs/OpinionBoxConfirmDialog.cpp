/*
 * Opens a yes-or-no question and keeps the number of the pressed button as the answer before it
 * closes.
 */
#include "game/ui/dialogs/OpinionBoxConfirmDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(OpinionBoxConfirmDialog)

void OpinionBoxConfirmDialog::Show(std::function<void(int)> closeCallback) {
    m_cCloseCallback = std::move(closeCallback);
    PlayInAnimation(nullptr);
}

void OpinionBoxConfirmDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    m_nSelectNo = nNum;
    // Any other number closes the dialog too, but without a sound.
    if (nNum == YES) GuiSoundHelper::PlayOKSound();
    if (nNum == NO) GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
