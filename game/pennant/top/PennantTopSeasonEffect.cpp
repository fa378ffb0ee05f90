/*
 * Starts and stops the particles that fall over the season's top: one system picked by the event's
 * effect type, or a scene's whole set of snow at once.
 */
#include "game/pennant/top/PennantTopSeasonEffect.h"

namespace game {

COMPONENT(PennantTopSeasonEffect)
COMPONENT(PennantTopSnowParticles)

void PennantTopSeasonEffect::StartParticles(SeasonEffectType effectType) {
    // Types count from 1 and the list from 0, so type 1 plays entry 0, while type 0 gives -1 and
    // plays nothing.
    const int place = static_cast<int>(effectType) - 1;
    if (place < 0 || place >= static_cast<int>(m_ParticleList.size())) return;
    m_ParticleList[place]->Owner().SetActive(true);
    m_ParticleList[place]->Play();
}

void PennantTopSeasonEffect::StopAllParticles() {
    for (const auto& particles : m_ParticleList) particles->Stop();
}

void PennantTopSnowParticles::StartAllParticles() {
    for (const auto& particles : m_SnowParticles) {
        particles->Owner().SetActive(true);
        particles->Play();
    }
}

void PennantTopSnowParticles::StopAllParticles() {
    for (const auto& particles : m_SnowParticles) {
        particles->Stop();
        particles->Owner().SetActive(false);
    }
}

}  // namespace game
