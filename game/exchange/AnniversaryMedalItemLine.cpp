/*
 * Fills a row from its offer, the medals held and the page's icon. One check, CheckCanExchange,
 * decides the colours and whether the button can be used.
 */
#include "game/exchange/AnniversaryMedalItemLine.h"

#include "game/ui/Screens.h"

namespace game {

COMPONENT(AnniversaryMedalItemLine)

void AnniversaryMedalItemLine::SetData(const AnniversaryMedalItemLineData& data, int currentMedal,
                                       const Ref<Texture>& medalIcon) {
    const bool can = data.CheckCanExchange(currentMedal);
    const Colour plain = can ? Colour::White : OutOfReach;
    m_Offer.Show(data.At(data.requirement));
    TintPrice(can);
    m_Offer.m_ItemThumbnail->SetColour(plain);
    m_MedalIconTexture->SetTexture(medalIcon);
    m_RemainCountLabel->SetText(std::to_string(data.RemainCount()));
    m_RemainCountLabel->SetColour(can ? Affordable : OutOfReach);
    for (const auto& label : {m_RemainTitleLabel, m_RemainUnitLabel}) label->SetColour(plain);
    // Title, number and unit go together. Without a limit they are hidden, so the number set above
    // is not seen.
    for (const auto& label : {m_RemainTitleLabel, m_RemainCountLabel, m_RemainUnitLabel}) {
        label->Owner().SetActive(data.HasLimit());
    }
    SetUsable(*m_ButtonOk, can);
}

}  // namespace game
