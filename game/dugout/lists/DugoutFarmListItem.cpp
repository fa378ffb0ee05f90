/*
 * Fills one farm room's row with its number, name and member count.
 */
#include "game/dugout/lists/DugoutFarmListItem.h"

namespace game {

COMPONENT(DugoutFarmListItem)

void DugoutFarmListItem::Setup(const Dugout::FarmData& room) {
    m_RoomNum->SetText(std::to_string(room.roomNo));
    m_MemberCount->SetText(room.GetNumberPerCapacity());
    SetFarmName(room.name);
}

void DugoutFarmListItem::SetNameSelectButtonActive(bool active) {
    // The button is optional; without one the call does nothing.
    if (m_ChangeNameSelectButton) m_ChangeNameSelectButton->SetActive(active);
}

}  // namespace game
