#pragma once

#include <string>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// Something that an event's currency buys.
struct ExchangeOffer {
    /// On the image server; the server may write its path with backslashes.
    std::string PictureUrl() const;

    std::string name;
    int price = 0;
    std::string imgPath;
    int imgVer = 0;
};

/// The picture, name and price of an offer, in a row or in the question.
struct ExchangeOfferView {
    void Show(const ExchangeOffer& offer) const;

    FIELDS(m_ItemThumbnail, m_ItemNameLabel, m_NeedLabel)

    Need<PictureView> m_ItemThumbnail;
    Need<Label> m_ItemNameLabel;
    Need<Label> m_NeedLabel;  // the price
};

/// Asks whether to exchange: the offer, and what the player has before and after. Its buttons are
/// "OK", which is gone while he has too little, and a cross. On the template Common/ExchangeDialog:
///
///     <node copy="Common/ExchangeDialog" name="MyExchangeDialog">
///         <MyExchangeDialog replaces="ExchangeDialog"/>
///     </node>
class ExchangeDialog : public UtilUIDialogBase {
public:
    void OnClickOK(const Ref<Node>& obj) override;     // answers YES
    void OnClickClose(const Ref<Node>& obj) override;  // answers NO

    FIELDS_OF(UtilUIDialogBase, m_Offer, m_BeforeLabel, m_AfterLabel, m_Description,
              m_ExchangeDecideButton)

protected:
    /// `question` shows when he can pay, else `refusal`. After an OK touches stay blocked for the
    /// request.
    void Ask(const ExchangeOffer& offer, int held, const std::string& question,
             const std::string& refusal, CloseCallback callback);
    /// What would be left, for dialogs in which he can take several.
    void ShowAfter(int after);
    void CloseWith(int number);

private:
    ExchangeOfferView m_Offer;
    Need<Label> m_BeforeLabel, m_AfterLabel, m_Description;
    Need<Node> m_ExchangeDecideButton;
};

}  // namespace game
