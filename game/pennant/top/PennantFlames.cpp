/*
 * Lights as many flames as asked, at once with Show or one by one with Light.
 */
#include "game/pennant/top/PennantFlames.h"

namespace game {

COMPONENT(PennantFlames)

void PennantFlames::Show(int count) {
    for (size_t i = 0; i < m_FireParticles.size(); ++i) {
        m_FireParticles[i]->Owner().SetActive(static_cast<int>(i) < count);
    }
}

Routine PennantFlames::Light(int count) {
    // Light(3) waits 0.5 s, lights flames 0.1 s apart, and ends 0.2 s after the third.
    const int most = std::min(count, static_cast<int>(m_FireParticles.size()));
    if (most < 1) co_return;
    co_await Seconds(0.5f);
    for (int i = 1; i <= most; ++i) {
        Show(i);
        co_await Seconds(i < most ? 0.1f : 0.2f);
    }
}

}  // namespace game
