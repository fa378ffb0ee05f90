#pragma once

#include <functional>

#include "game/Game.h"

namespace game {

/// The banner that slides through the screen when a game begins.
class PlayBall : public Component {
public:
    void OnWake() override;

    void ShowAnim();
    void Reset();
    /// Moves the target's local x. Times in seconds.
    void Slide(const Ref<Node>& target, float x, float time, float delay,
               std::function<void()> finish);

private:
    Vec3 m_OriginPosition{0};  // outside of the screen
};

}  // namespace game
