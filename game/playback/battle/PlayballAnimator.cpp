/*
 * Shows the banner and restarts the sound effect that goes with it.
 */
#include "game/playback/battle/PlayballAnimator.h"

#include "game/app/SoundCalls.h"

namespace game::Playback {

COMPONENT(PlayballAnimator)

void PlayballAnimator::PlayAnimations() {
    m_playBall->ShowAnim();
    SoundCalls::RestartSE("35");
}

}  // namespace game::Playback
