#include "game/exchange/MedalExchangeDialogForMultipleVersion.h"

#include "game/app/SoundCalls.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MedalExchangeDialogForMultipleVersion)

void MedalExchangeDialogForMultipleVersion::Open(int fromMedal, const Offer& offer,
                                                 std::function<void(int)> onDecide) {
    m_count = {.held = fromMedal, .price = offer.requirement};
    if (offer.remainCount != 0) {
        const int affordable = offer.requirement > 0 ? fromMedal / offer.requirement : 0;
        m_count.ceiling = std::min(offer.remainCount, affordable);
    }
    ShowOffer(offer.name, offer.requirement, fromMedal);
    m_ItemThumb->SetTexture(offer.thumb);
    if (offer.medal) {
        for (const auto& icon : m_MedalTextures) icon->SetTexture(offer.medal);
    }
    UpdateItemNumber(1);
    SetCloseCallback(Bind(this, [this, onDecide = std::move(onDecide)](int choice) {
        m_ItemThumb->SetTexture(nullptr);
        if (choice == YES) onDecide(m_ItemNumber);
    }));
    UpdateButtonState();
    // Opening has switched all buttons on.
    PlayInAnimation([this] { UpdateButtonState(); });
}

void MedalExchangeDialogForMultipleVersion::OnClickMisc(const Ref<Node>& obj) {
    const bool isPlus = obj->Name() == "ButtonPlus";
    if (!isPlus && obj->Name() != "ButtonMinus") return;
    SoundCalls::RestartSE("16");
    UpdateItemNumber(isPlus ? m_count.After(m_ItemNumber) : m_count.Before(m_ItemNumber));
}

void MedalExchangeDialogForMultipleVersion::UpdateItemNumber(int number) {
    m_ItemNumber = number;
    m_ItemNumberLabel->SetText(std::to_string(number));
    ShowAfter(number);
}

void MedalExchangeDialogForMultipleVersion::UpdateButtonState() {
    const bool hasChoice = m_count.ceiling != 1;
    for (const Button* button : {m_PlusButton.Get(), m_MinusButton.Get()}) {
        ShowEnabled(button->Owner(), hasChoice);
        const_cast<Button*>(button)->SetEnabled(hasChoice);
    }
}

}  // namespace game
