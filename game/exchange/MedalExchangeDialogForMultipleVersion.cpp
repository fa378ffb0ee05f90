/*
 * Lets the player choose a number with plus and minus, and answers with it on YES. Show works out
 * the limits in m_count, the buttons step through them, and UpdateItemNumber keeps the number, its
 * label and the medals left in step.
 */
#include "game/exchange/MedalExchangeDialogForMultipleVersion.h"

#include "game/app/SoundCalls.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MedalExchangeDialogForMultipleVersion)

Answer<int> MedalExchangeDialogForMultipleVersion::Show(int fromMedal, const Offer& offer) {
    m_count = {.held = fromMedal, .price = offer.item.price};
    if (offer.remainCount != 0) {
        // With 50 medals, a price of 20 and 5 remaining, 2 are affordable, so the ceiling is 2.
        const int affordable = offer.item.price > 0 ? fromMedal / offer.item.price : 0;
        m_count.ceiling = std::min(offer.remainCount, affordable);
    }
    if (offer.medal) {
        for (const auto& icon : m_MedalTextures) icon->SetTexture(offer.medal);
    }
    UpdateButtonState();
    const Answer<int> count;
    // Reads m_ItemNumber on closing, so the answer is the number last chosen.
    const auto onClose = [this, count](int choice) {
        if (choice == YES) count(m_ItemNumber);
    };
    Ask(offer.item, fromMedal, "交換しますか？", "メダルが不足しています。", Bind(this, onClose));
    // Starts from 1 again, or the number of an earlier showing would stay.
    UpdateItemNumber(1);
    return count;
}

void MedalExchangeDialogForMultipleVersion::DoOpenCallback() {
    ExchangeDialog::DoOpenCallback();  // switches all buttons on
    // Has to come after the base call, or plus and minus would be usable with a ceiling of 1.
    UpdateButtonState();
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
    ShowAfter(m_count.held - m_count.price * number);
}

void MedalExchangeDialogForMultipleVersion::UpdateButtonState() {
    const bool hasChoice = m_count.ceiling != 1;
    for (const auto& button : {m_PlusButton, m_MinusButton}) SetUsable(*button, hasChoice);
}

}  // namespace game
