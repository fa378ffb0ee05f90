/*
 * Writes the team's total into the header: Show also opens it with its animation, Setup only
 * renews the number.
 */
#include "game/events/owner/dugout/HeaderUI.h"

namespace game::Management {

COMPONENT(Management::HeaderUI)

void HeaderUI::Show(int totalCapa) {
    Owner().SetActive(true);
    Setup(totalCapa);
    PlayInAnimation(nullptr);
}

void HeaderUI::Setup(int totalCapa) {
    m_TotalCapa->SetText(std::to_string(totalCapa));
}

}  // namespace game::Management
