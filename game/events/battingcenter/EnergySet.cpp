/*
 * Redraws the balls and the countdown in minutes and seconds from the player's data.
 */
#include "game/events/battingcenter/EnergySet.h"

#include <cmath>

namespace game {

COMPONENT(EnergySet)

void EnergySet::SetEnergy(const BattingCenter::BattingCenterMyData& my) {
    const int energy = my.GetEnergyCount();
    const float pulse = 0.5f + 0.25f * std::sin(static_cast<float>(Time::RealNow()) * 3);
    for (int i = 0; i < static_cast<int>(m_cViewEnergys.size()); ++i) {
        // With an energy of 2, balls 0 and 1 are opaque, ball 2 pulses between 0.25 and 0.75, and
        // the others are off.
        m_cViewEnergys[i]->SetEnabled(i <= energy);
        m_cViewEnergys[i]->SetColour(Colour::White.WithAlpha(i < energy ? 1 : pulse));
    }
    const int seconds = my.GetNextEnergyRedreshSeconds();
    m_cTime->SetText(fmt::format("{:02}:{:02}", seconds / 60, seconds % 60));
}

}  // namespace game
