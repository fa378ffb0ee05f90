/*
 * Drives the particle systems below one node as a single effect: Collect gathers them, and the
 * other methods only walk that list, so they do nothing before it.
 */
#include "game/cards/effects/CardEffect.h"

namespace game {

COMPONENT(CardEffect)

void CardEffect::Collect() {
    m_Particles.clear();
    for (const auto& system : Owner().GetAllBelow<ParticleSystem>(Include::Inactive)) {
        m_Particles.emplace_back(system, DefaultSortingOrder);
    }
}

void CardEffect::OnFrame() {
    for (const auto& particle : m_Particles) particle.Scale(ParticleScale);
}

void CardEffect::SetPlaying(bool playing) {
    for (const auto& particle : m_Particles) particle.particleSystem->Owner().SetActive(playing);
}

void CardEffect::AddSortingOrder(int num) {
    // Adds to the present order: two calls with 10 lift 15 to 35.
    for (const auto& particle : m_Particles) particle.particleSystem->sortingOrder += num;
}

}  // namespace game
