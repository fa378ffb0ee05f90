#pragma once

#include <map>

#include "engine/effects/ParticleSystem.h"
#include "game/Game.h"

namespace game {

/// What a pitched ball draws behind it. Each child node is named after its effect.
class BallEffect : public Component {
public:
    INNER_ENUM(EffectType, FIRE = 0, NONE)

    void Init();
    void StartEffect(EffectType type, bool bVanish);  // bVanish: nothing is seen of it
    void StopEffect();

private:
    std::map<EffectType, Ref<ParticleSystem>> m_EffectDict;
};

}  // namespace game
