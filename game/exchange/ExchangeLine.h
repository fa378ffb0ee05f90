#pragma once

#include "game/exchange/ExchangeItem.h"
#include "toolkit/Button.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// Base of the rows of an exchange: picture, name, price, and the button "ExchangeButton".
class ExchangeLine : public Component {
public:
    const Need<PictureView>& Thumb() const { return m_Thumb; }

    FIELDS(m_Thumb, m_ItemName, m_RequireMedalLabel, m_RequireMedalUnitLabel, m_ButtonOk)

protected:
    static constexpr Colour Affordable{1, 0.9216f, 0.0157f, 1};
    static constexpr Colour OutOfReach{0.5f, 0.5f, 0.5f, 1};

    void ShowItem(const ExchangeItem& item, int price);
    void TintPrice(bool isAffordable);

    Need<PictureView> m_Thumb;
    Need<Label> m_ItemName;
    Need<Label> m_RequireMedalLabel, m_RequireMedalUnitLabel;
    Need<Button> m_ButtonOk;
};

}  // namespace game
