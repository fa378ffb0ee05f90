#pragma once

#include "game/Game.h"

namespace game {

/// Shows its node with a clap of thunder, for half a second. Each time its TweenAlpha, if it has
/// one, starts anew.
class LightningEffect : public Component {
public:
    void OnBegin() override { Play(); }
    void OnFrame() override;

    void Play();

    FIELDS(playingTime)

private:
    float playingTime = 0.5f;  // seconds
    float m_timeCounter = 0;
};

}  // namespace game
