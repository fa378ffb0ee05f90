#pragma once

#include "engine/effects/ParticleSystem.h"
#include "game/Game.h"

namespace game {

/// Particles of a card. They show only inside the card's mask, and grow with the card.
class CardParticle {
public:
    explicit CardParticle(const Ref<ParticleSystem>& system)
        : particleSystem(system), initScale(system->Owner().LocalScale()) {
        system->onlyInsideMask = true;
    }
    CardParticle(const Ref<ParticleSystem>& system, int sortingOrder) : CardParticle(system) {
        system->sortingOrder = sortingOrder;
    }

    void Scale(float scale) const { particleSystem->Owner().SetLocalScale(initScale * scale); }

    Ref<ParticleSystem> particleSystem;
    Vec3 initScale;
};

}  // namespace game
