#pragma once

#include "game/Game.h"
#include "game/play/PlayBall.h"

namespace game::Playback {

/// Opens a match with the banner and its call.
class PlayballAnimator : public Component {
public:
    void PlayAnimations();

    FIELDS(m_playBall)

private:
    Need<PlayBall> m_playBall;
};

}  // namespace game::Playback
