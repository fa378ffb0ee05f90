#pragma once

#include <vector>

#include "engine/effects/ParticleSystem.h"
#include "game/Game.h"

namespace game {

/// Banknotes fly about for those who have many medals.
class OsatuScatterController : public Component {
public:
    void Setup(int currentMedalNum);

    FIELDS(m_ParticleSystems, NeedPlayMedalNum)

private:
    std::vector<Ref<ParticleSystem>> m_ParticleSystems;
    int NeedPlayMedalNum = 100;
};

}  // namespace game
