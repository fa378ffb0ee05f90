/*
 * Gives the price and its unit the same colour: yellow when affordable, else grey.
 */
#include "game/exchange/ExchangeLine.h"

namespace game {

void ExchangeLine::TintPrice(bool isAffordable) {
    const Colour colour = isAffordable ? Affordable : OutOfReach;
    m_Offer.m_NeedLabel->SetColour(colour);
    m_RequireMedalUnitLabel->SetColour(colour);
}

}  // namespace game
