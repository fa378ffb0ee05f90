/*
 * Draws the energy icons and the countdown from the user data it is given. The blinking follows
 * the clock, so it moves only if Show() is called every frame, as MainUI::OnFrame() does.
 */
#include "game/events/owner/season/EnergyMeter.h"

#include <cmath>

#include "engine/core/Time.h"

namespace game::Management {

COMPONENT(Management::EnergyMeter)

void EnergyMeter::Show(const UserEventData& user) {
    constexpr double BLINK_SECONDS = 1;
    const int count = user.GetEnergyCount(), seconds = user.GetNextEnergyRedreshSeconds();
    const float blinking =
        0.5f + 0.5f * float(std::cos(Time::Now() * 2 * glm::pi<double>() / BLINK_SECONDS));
    for (int i = 0; i < int(m_EnergyIcons.size()); ++i) {
        const Ref<SpriteView>& icon = m_EnergyIcons[size_t(i)];
        // With a count of 3, icons 0 to 2 are opaque, icon 3 blinks and later ones are hidden.
        icon->Owner().SetActive(i <= count);
        icon->SetAlpha(i < count ? 1 : blinking);
    }
    // 125 seconds read as 2:05.
    m_EnergyRecoverTime->SetText(
        seconds < 1 ? "次の回復まで [ffff00]--:--[-]"
                    : fmt::format("次の回復まで[FFFF00]{}:{:02}[-]", seconds / 60, seconds % 60));
}

}  // namespace game::Management
