#pragma once

#include <functional>

#include "engine/motion/Animator.h"
#include "game/Game.h"

namespace game {

namespace Gacha {

/// Values of the batter's parameter "BatterState".
ENUM(GachaBatterState, IDLE = 1, READY, SWING, FOLLOWTHROUGH, LOOKOUT, STEPIN, SWINGOUT, LOOKOUTOUT,
     SWINGFAILUAR, FAST_SWING, NUM)

}  // namespace Gacha

/// Calls back each time when the batter gets into a state of his controller.
class GachaBatterAnimatorState : public StateBehaviour {
public:
    void SetStateEnteredCallback(std::function<void()> callback) {
        m_StateEnteredCallback = std::move(callback);
    }
    void OnStateEnter(Animator& animator) override;

private:
    std::function<void()> m_StateEnteredCallback;
};

class GachaBatterAnimatorStateTakeBack : public GachaBatterAnimatorState {};
class GachaBatterAnimatorStateSwing : public GachaBatterAnimatorState {};

/// The batter whose ball brings the cards.
class GachaBatter : public Component {
public:
    void ChangeAnimatorState(Gacha::GachaBatterState state);
    void SetEnteredTakeBackStateCallback(std::function<void()> callback);
    void SetEnteredSwingStateCallback(std::function<void()> callback);
    void Hide() { Owner().SetActive(false); }

    FIELDS(m_BatterAnimator)

private:
    Need<Animator> m_BatterAnimator;
};

}  // namespace game
