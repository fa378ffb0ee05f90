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
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "YesButton") Close(YES);
}

void ContractConfirmDialog::Show(const std::string& txt, bool isRenewal,
                                 CloseCallback closeCallback) {
    m_Description->SetText(txt);
    m_DecideButton->SetSprite(isRenewal ? "Btn_negotiation_yellow" : "Btn_negotiation_green");
    Open(std::move(closeCallback));
}

void ContractConfirmDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Close(YES);
}

void ContractConfirmDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Close(NO);
}

void ContractSuccessDialog::Show(CloseCallback closeCallback) {
    App::Sound()->PlaySE("51", 1.5f);
    Open(std::move(closeCallback));
}

void ContractSuccessDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Close(NONE);
}

void ContractFailDialog::Show(CloseCallback closeCallback) {
    App::Sound()->PlaySE("36", 1.5f);
    Open(std::move(closeCallback));
}

void ContractFailDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Close(NONE);
}

void CharaListContractFailDialog::Show() {
    SetCloseCallback(nullptr);
    PlayInAnimation(nullptr);
}

void CharaListContractFailDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game::Management
