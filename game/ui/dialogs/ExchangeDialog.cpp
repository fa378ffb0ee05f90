#include "game/ui/dialogs/ExchangeDialog.h"

#include "game/app/SoundCalls.h"

namespace game {

COMPONENT(ExchangeDialog)

void ExchangeDialog::ShowOffer(const std::string& name, int price, int held) {
    m_price = price;
    m_held = held;
    m_ItemNameLabel->SetText(name);
    m_ItemRequirementMedalLabal->SetText(std::to_string(price));
    m_FromMedalLabel->SetText(std::to_string(held));
    ShowAfter(1);
}

void ExchangeDialog::ShowAfter(int count) {
    m_ToMedalLabel->SetText(std::to_string(m_held - m_price * count));
}

void ExchangeDialog::OnClickOK(const Ref<Node>&) {
    SoundCalls::PlayOKSound();
    Close(YES);
}

void ExchangeDialog::OnClickClose(const Ref<Node>&) {
    SoundCalls::PlayNoSound();
    Close(NO);
}

void ExchangeDialog::Close(int choice) {
    m_nSelectNo = choice;
    PlayOutAnimation(nullptr);
}

}  // namespace game
