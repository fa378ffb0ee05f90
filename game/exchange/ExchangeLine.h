#pragma once

#include "game/exchange/ExchangeItem.h"
#include "toolkit/Button.h"

namespace game {

/// Base of the rows of an exchange: picture, name, price, and the button "ExchangeButton".
class ExchangeLine : public Component {
public:
    FIELDS(m_Offer, m_RequireMedalUnitLabel, m_ButtonOk)

protected:
    static constexpr Colour Affordable{1, 0.9216f, 0.0157f, 1};
    static constexpr Colour OutOfReach{0.5f, 0.5f, 0.5f, 1};

    void TintPrice(bool isAffordable);

    ExchangeOfferView m_Offer;
    Need<Label> m_RequireMedalUnitLabel;
    Need<Button> m_ButtonOk;
};

}  // namespace game
