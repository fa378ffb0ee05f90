#pragma once

#include <vector>

#include "engine/effects/ParticleSystem.h"
#include "game/Game.h"

namespace game {

/// A flame for each win in a row.
class PennantFlames : public Component {
public:
    void Show(int count);
    void Hide() { Show(0); }
    /// One after the other.
    Routine Light(int count);

    FIELDS(m_FireParticles)

private:
    std::vector<Ref<ParticleSystem>> m_FireParticles;
};

}  // namespace game
