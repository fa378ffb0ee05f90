#pragma once

#include "game/exchange/ExchangeCount.h"
#include "game/ui/dialogs/ExchangeDialog.h"

namespace game {

/// Asks how many units of an offer the player wants.
class MedalExchangeDialogForMultipleVersion : public ExchangeDialog {
public:
    struct Offer {
        ExchangeOffer item;
        Ref<Texture> medal;   // none: the dialog's icons stay as they are
        int remainCount = 0;  // that he may still take; 0 or less: any number
    };

    /// Answers when he wants any.
    Answer<int> Show(int fromMedal, const Offer& offer);

    void DoOpenCallback() override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(ExchangeDialog, m_ItemNumberLabel, m_PlusButton, m_MinusButton, m_MedalTextures)

private:
    void UpdateItemNumber(int number);
    void UpdateButtonState();

    Need<Label> m_ItemNumberLabel;
    Need<Button> m_PlusButton, m_MinusButton;
    std::vector<Ref<PictureView>> m_MedalTextures;
    ExchangeCount m_count;
    int m_ItemNumber = 1;
};

}  // namespace game
