/*
 * Runs the dialogs around a contract. The confirm, success and fail dialogs return the Answer of
 * Open(), and their click handlers settle it through Close() with YES, NO or NONE. The one for the
 * character list derives from UtilUIDialogBase, so it uses that base's animations and gives no
 * answer.
 */
#include "game/events/owner/players/ContractDialogs.h"

#include "game/app/App.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/SoundManager.h"

namespace game::Management {

COMPONENT(Management::ContractConfirmDialog)
COMPONENT(Management::ContractSuccessDialog)
COMPONENT(Management::ContractFailDialog)
COMPONENT(Management::CharaListContractFailDialog)

void ContractDialog::OnClickMisc(const Ref<Node>& obj) {
    // The sound comes for whatever button arrives here, though only YesButton closes the dialog.
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "YesButton") Close(YES);
}

Answer<int> ContractConfirmDialog::Show(const std::string& txt, bool isRenewal) {
    m_Description->SetText(txt);
    m_DecideButton->SetSprite(isRenewal ? "Btn_negotiation_yellow" : "Btn_negotiation_green");
    return Open();
}

void ContractConfirmDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Close(YES);
}

void ContractConfirmDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Close(NO);
}

Answer<int> ContractSuccessDialog::Show() {
    App::Sound()->PlaySE("51", 1.5f);
    return Open();
}

void ContractSuccessDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Close(NONE);
}

Answer<int> ContractFailDialog::Show() {
    App::Sound()->PlaySE("36", 1.5f);
    return Open();
}

void ContractFailDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Close(NONE);
}

void CharaListContractFailDialog::Show() {
    // Nobody waits for a choice, so there is no callback to call at the end.
    SetCloseCallback(nullptr);
    PlayInAnimation(nullptr);
}

void CharaListContractFailDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game::Management
