/*
 * Fills the places of the stack from the manager's data and animates its moving up. For that it
 * shows the new stack at once, then lets each panel fly in from the place it would have held
 * before the charge.
 */
#include "game/events/panelpitching/board/PanelQueueUI.h"

#include "game/events/panelpitching/StruckoutManager.h"

namespace game::Struckout {

COMPONENT(PanelQueueUI)

void PanelQueueUI::SetUp() {
    const auto stack = StruckoutManager::I()->GetStackPanelDatas();
    for (size_t i = 0; i < m_Panels.size(); ++i) {
        m_Panels[i]->SetUp(i < stack.size() ? stack[i] : PanelData());
    }
}

float PanelQueueUI::PlayChargePanelAnimation(int chargeNum) {
    constexpr float between = 0.04f;
    SetUp();
    std::vector<std::pair<Vec3, int>> places;
    // All places and sizes are read before the first flight, because FlyFrom() changes both.
    for (const auto& panel : m_Panels)
        places.emplace_back(panel->Owner().Position(), panel->Width());
    if (places.size() < 2) return 0;
    const Vec3 step = places.back().first - places[places.size() - 2].first;
    float delay = 0;
    for (size_t i = 0; i < m_Panels.size(); ++i) {
        const size_t before = i + static_cast<size_t>(chargeNum);
        const auto& [place, size] = places[std::min(before, places.size() - 1)];
        // Panels from beyond the last place start further along the same line. With 4 places and a
        // charge of 2, panel 0 starts at place 2, and panel 3 (before = 5) two steps past place 3.
        const size_t below = before < places.size() ? 0 : before - places.size() + 1;
        m_Panels[i]->FlyFrom(place + step * static_cast<float>(below), size, delay);
        delay += between;
    }
    return delay + PanelUI::FlightTime;
}

}  // namespace game::Struckout
