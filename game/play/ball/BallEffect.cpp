/*
 * Finds the particle systems of the child nodes by name and switches them by effect type. Init
 * must run first, as the other methods only walk through the map it fills.
 */
#include "game/play/ball/BallEffect.h"

#include <stdexcept>

namespace game {

COMPONENT(BallEffect)

void BallEffect::Init() {
    for (const auto& child : Owner().Children()) {
        EffectType type{};
        if (!FromText(child->Name(), type)) {
            throw std::invalid_argument(child->Path() + ": isn't named after a ball effect");
        }
        const auto particles = child->Get<ParticleSystem>();
        particles->emission = false;
        m_EffectDict[type] = particles;
    }
}

void BallEffect::StartEffect(EffectType type, bool bVanish) {
    for (const auto& [key, particles] : m_EffectDict) {
        const bool shows = key == type && !bVanish;
        if (shows) particles->Play();
        // Written for each entry, so starting one effect also ends the emission of the others.
        particles->emission = shows;
    }
}

void BallEffect::StopEffect() {
    for (const auto& [key, particles] : m_EffectDict) particles->Stop();
}

}  // namespace game
