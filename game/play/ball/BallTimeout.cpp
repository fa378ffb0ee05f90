#include "game/play/ball/BallTimeout.h"

#include "engine/motion/Tween.h"
#include "game/resources/PoolManager.h"

namespace game {

COMPONENT(BallTimeout)

void BallTimeout::OnDisable() {
    Stop();
    // Or a tween of this flight would go on with the next user of the ball.
    Tween::Stop(*this);
}

void BallTimeout::OnFrame() {
    if (!playing) return;
    time += Time::Delta();
    if (time >= TIMEOUT_TIME) SafeDestroy();
}

void BallTimeout::Play() {
    time = 0;
    playing = true;
}

void BallTimeout::SafeDestroy() {
    Stop();
    PoolManager::Remove(Owner());
}

}  // namespace game
