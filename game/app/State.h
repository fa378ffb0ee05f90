#pragma once

#include <functional>

#include "engine/motion/Animator.h"
#include "game/Game.h"

namespace game {

class BattingDirector;

/// For StartRoutine: acts at the end of the animation that the animator plays, which is when its
/// "Progress" reaches 1.
Routine WaitAnimationEnd(Ref<Animator> anim, std::function<void()> action);

/// Something that is entered and left.
class IState {
public:
    virtual ~IState() = default;
    virtual void OnEnter() = 0;
    virtual void OnExit() = 0;
};

/// A component that is switched on while its state is the current one. T is the controller that it
/// drives. Whoever speaks to the batting game's director includes its header.
template <class T>
class State : public Component, public IState {
public:
    void OnEnter() override {}
    void OnExit() override {}

    Ref<T> mOwner;

protected:
    /// Asks for the next step of the game. It comes once every state of this step is finished.
    template <class Key, class Director = BattingDirector>
    void RequestChangeState(Key state) {
        Director::I()->RequestNext(state);
    }
    /// Tells the director that this state is finished.
    template <class Director = BattingDirector>
    void SendSignal() {
        Director::I()->RecieveSignal(*this);
    }
};

}  // namespace game
