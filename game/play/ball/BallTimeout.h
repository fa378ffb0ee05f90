#pragma once

#include "game/Game.h"

namespace game {

/// Takes a hit ball out of play some time after it became active.
class BallTimeout : public Component {
public:
    static constexpr float TIMEOUT_TIME = 15;  // seconds

    void OnEnable() override { Play(); }
    void OnDisable() override;
    void OnFrame() override;

    void Play();
    void Stop() { playing = false; }
    /// That many seconds from now, however long it has flown.
    void SetTimeOut(float fTime) { time = TIMEOUT_TIME - fTime; }
    void SafeDestroy();

private:
    float time = 0;
    bool playing = false;
};

}  // namespace game
