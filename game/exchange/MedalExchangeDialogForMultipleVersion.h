#pragma once

#include <concepts>

#include "game/exchange/ExchangeCount.h"
#include "game/exchange/ItemExchangeRequests.h"
#include "game/ui/Exchange.h"
#include "game/ui/dialogs/ExchangeDialog.h"

namespace game {

/// Asks how many units of an offer the player wants, and gets them.
class MedalExchangeDialogForMultipleVersion : public ExchangeDialog {
public:
    struct Offer {
        ExchangeOffer item;
        int itemId = 0, featureId = 0, excType = 0;
        Ref<Texture> medal;   // none: the dialog's icons stay as they are
        int remainCount = 0;  // that he may still take; 0 or less: any number
    };

    /// `exchange` says what comes after the request, which travels when the dialog has closed.
    template <std::derived_from<I_MultipleItemChangeDBRequest> Request>
    void Show(int fromMedal, const Offer& offer, const Exchange& exchange) {
        Open(fromMedal, offer, [offer, exchange](int count) {
            exchange.Send<Request>(offer.itemId, count, offer.featureId, offer.excType);
        });
    }

    void DoOpenCallback() override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(ExchangeDialog, m_ItemNumberLabel, m_PlusButton, m_MinusButton, m_MedalTextures)

private:
    void Open(int fromMedal, const Offer& offer, std::function<void(int)> onDecide);
    void UpdateItemNumber(int number);
    void UpdateButtonState();

    Need<Label> m_ItemNumberLabel;
    Need<Button> m_PlusButton, m_MinusButton;
    std::vector<Ref<PictureView>> m_MedalTextures;
    ExchangeCount m_count;
    int m_ItemNumber = 1;
};

}  // namespace game
