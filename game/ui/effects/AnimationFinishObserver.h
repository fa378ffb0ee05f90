#pragma once

#include <functional>
#include <string>

#include "engine/motion/ClipPlayer.h"
#include "game/Game.h"

namespace game {

/// Tells the end of a clip of its node's player.
class AnimationFinishObserver : public Component {
public:
    void OnWake() override;

    void Play(std::function<void()> finishCallback);
    void Stop() { m_Animation->Stop(); }
    void CallOnFinish();

    FIELDS(m_AnimationClipName, m_Animation)
    METHODS(AnimationFinishObserver, CallOnFinish)

private:
    std::string m_AnimationClipName;
    Need<ClipPlayer> m_Animation;
    std::function<void()> m_OnFinish;
};

}  // namespace game
