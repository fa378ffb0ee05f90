#pragma once

#include <string>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// Base of the questions whether the player wants an offer: what it is, what it costs, and what he
/// has before and after. Answers YES or NO. A derived one copies the template Common/ExchangeDialog:
///
///     <node copy="Common/ExchangeDialog" name="MedalExchangeDialog">
///         <MedalExchangeDialog replaces="ExchangeDialog"/>
///     </node>
class ExchangeDialog : public UtilUIDialogBase {
public:
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_ItemThumb, m_ItemNameLabel, m_ItemRequirementMedalLabal,
              m_FromMedalLabel, m_ToMedalLabel, m_Description)

protected:
    /// One of it.
    void ShowOffer(const std::string& name, int price, int held);
    /// So many of the offer that was shown last.
    void ShowAfter(int count);

    Need<PictureView> m_ItemThumb;
    Need<Label> m_ItemNameLabel, m_ItemRequirementMedalLabal;
    Need<Label> m_FromMedalLabel, m_ToMedalLabel;
    Need<Label> m_Description;

private:
    void Close(int choice);

    int m_price = 0, m_held = 0;
};

}  // namespace game
