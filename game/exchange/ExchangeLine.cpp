#include "game/exchange/ExchangeLine.h"

#include "game/ui/widgets/RowScroll.h"

namespace game {

void ExchangeLine::ShowItem(const ExchangeItem& item, int price) {
    m_ItemName->SetText(item.name);
    m_RequireMedalLabel->SetText(std::to_string(price));
    ShowRowImage(m_Thumb, item.ImagePath());
}

void ExchangeLine::TintPrice(bool isAffordable) {
    const Colour colour = isAffordable ? Affordable : OutOfReach;
    m_RequireMedalLabel->SetColour(colour);
    m_RequireMedalUnitLabel->SetColour(colour);
}

}  // namespace game
