/*
 * Fills a row of the cup's exchange from the item's status and the medals held. The price is
 * tinted by the medals alone, while the button needs NORMAL status as well.
 */
#include "game/exchange/MedalItemLine.h"

namespace game {

COMPONENT(MedalItemLine)

void MedalItemLine::SetData(int currentMedalCount, const MedalExchange::MedalItemLineData& data) {
    using enum MedalExchange::ITEM_VIEW_STATUS;
    const auto status = static_cast<MedalExchange::ITEM_VIEW_STATUS>(data.status);
    const bool isAffordable = currentMedalCount >= data.medalCount;
    // DONE and CANT both fade the picture and hide the price, but just DONE shows the mark.
    const bool isGone = status == DONE || status == CANT;
    m_Offer.Show(data.At(data.medalCount));
    TintPrice(isAffordable);
    m_ButtonOk->Owner().SetActive(status == NORMAL && isAffordable);
    m_Offer.m_ItemThumbnail->SetColour(Colour::White.WithAlpha(isGone ? 0.5f : 1));
    m_RequireMedal->SetActive(!isGone);
    m_Exchanged->SetActive(status == DONE);
}

}  // namespace game
