/*
 * Fills a row and lets one comparison decide its price tint, thumbnail colour, button and
 * animations.
 */
#include "game/exchange/RarevoveMedalItemLine.h"

#include "game/ui/Screens.h"

namespace game {

COMPONENT(RarevoveMedalItemLine)

void RarevoveMedalItemLine::SetData(const RarevoveMedalItemLineData& data, int currentMedalCount) {
    // Exactly enough is enough: 50 medals reach a price of 50.
    const bool can = currentMedalCount >= data.requirement;
    m_Offer.Show(data.At(data.requirement));
    TintPrice(can);
    m_Offer.m_ItemThumbnail->SetColour(can ? Colour::White : OutOfReach);
    SetUsable(*m_ButtonOk, can);
    for (const auto& animation : {m_ItemLineScaleAnimation, m_CoinPopAnimation}) {
        if (can) {
            animation->Play();
        } else {
            // A row can be filled again with fewer medals, so what played before has to stop.
            animation->Stop();
        }
    }
}

}  // namespace game
