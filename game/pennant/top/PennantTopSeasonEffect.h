#pragma once

#include <vector>

#include "engine/effects/ParticleSystem.h"
#include "game/app/SingletonComponent.h"
#include "game/pennant/PennantEventData.h"

namespace game {

/// Snow or cherry blossoms over the season's top, while an event wants them.
class PennantTopSeasonEffect : public Component {
public:
    using SeasonEffectType = PennantEventData::EventMiracleBatting::SeasonEffectType;

    void StartParticles(SeasonEffectType effectType);
    void StopAllParticles();  // those that fly come down

    FIELDS(m_ParticleList)

private:
    std::vector<Ref<ParticleSystem>> m_ParticleList;  // by type, from SNOW on
};

/// Snow that a scene has always.
class PennantTopSnowParticles : public SingletonComponent<PennantTopSnowParticles> {
public:
    void StartAllParticles();
    void StopAllParticles();

    FIELDS(m_SnowParticles)
    METHODS(PennantTopSnowParticles, StartAllParticles, StopAllParticles)

private:
    std::vector<Ref<ParticleSystem>> m_SnowParticles;
};

}  // namespace game
