#pragma once

#include <vector>

#include "game/cards/effects/CardParticle.h"

namespace game {

/// Sparks over a card. CardEffectOrAnimationLoader puts it on a template of the bundle.
class CardEffect : public Component {
public:
    static constexpr int DefaultSortingOrder = 15;  // over the frame, under the texts

    void OnFrame() override;

    void Collect();  // the particles; the node may still be inactive
    void PlayEffect() { SetPlaying(true); }
    void PauseEffect() { SetPlaying(false); }
    void AddSortingOrder(int num);

    float ParticleScale = 1;

private:
    void SetPlaying(bool playing);

    std::vector<CardParticle> m_Particles;
};

}  // namespace game
