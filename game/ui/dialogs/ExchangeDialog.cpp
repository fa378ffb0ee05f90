/*
 * Puts an offer to the player and takes a yes or no. A derived dialog calls Ask, which fills the
 * labels, works out what would be left and opens the dialog with the close callback. Both buttons
 * end in CloseWith, which stores the answer before the closing animation starts.
 */
#include "game/ui/dialogs/ExchangeDialog.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(ExchangeDialog)

std::string ExchangeOffer::PictureUrl() const {
    if (imgPath.empty()) return {};
    // Backslashes are taken out and a negative version counts as 0: "img\/a.png" with version -1
    // gives "img/a.png?p=0".
    return fmt::format("{}?p={}", Replace(imgPath, "\\", ""), std::max(0, imgVer));
}

void ExchangeOfferView::Show(const ExchangeOffer& offer) const {
    ShowRowPicture(m_ItemThumbnail, offer.PictureUrl());
    m_ItemNameLabel->SetText(offer.name);
    m_NeedLabel->SetText(std::to_string(offer.price));
}

void ExchangeDialog::Ask(const ExchangeOffer& offer, int held, const std::string& question,
                         const std::string& refusal, CloseCallback callback) {
    m_Offer.Show(offer);
    // Exactly enough is enough. Held 80 at price 80 leaves 0 and keeps the button; held 50 leaves
    // -30, which is shown as it is, with the refusal and no button.
    const int after = held - offer.price;
    m_BeforeLabel->SetText(std::to_string(held));
    ShowAfter(after);
    m_ExchangeDecideButton->SetActive(after >= 0);
    m_Description->SetText(after >= 0 ? question : refusal);
    SetCloseCallback(std::move(callback));
    PlayInAnimation(nullptr);
}

void ExchangeDialog::ShowAfter(int after) {
    m_AfterLabel->SetText(std::to_string(after));
}

void ExchangeDialog::CloseWith(int number) {
    m_nSelectNo = number;
    PlayOutAnimation(nullptr);
}

void ExchangeDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    CloseWith(YES);
}

void ExchangeDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    CloseWith(NO);
}

}  // namespace game
