#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/motion/StateBehaviour.h"
#include "game/app/SingletonComponent.h"

namespace game {

/// Moves the mascot of the quest map. His animator's states say when he holds his bat.
class TobboAnimController : public SingletonComponent<TobboAnimController> {
public:
    void SetActiveBat(bool active) {
        if (m_BatObj) m_BatObj->SetActive(active);
    }
    bool GetActiveBat() const { return m_BatObj && m_BatObj->Active(); }

    void ChangeWalkMotion();
    void ChangeJumpMotion();

    FIELDS(m_BatObj)

private:
    Ref<Node> m_BatObj;
};

/// He holds the bat in this state, and afterwards if he did before.
class TobboStateMachine : public StateBehaviour {
public:
    void OnStateEnter(Animator& animator) override;
    void OnStateExit(Animator& animator) override;

private:
    bool m_IsBat = false;
};

/// The bat's own picture shows in this state only.
class TobboIdleStateBehaviour : public StateBehaviour {
public:
    void OnStateEnter(Animator& animator) override;
    void OnStateExit(Animator& animator) override;

private:
    Ref<Renderer> m_Bat;
};

class TobboBatOn : public StateBehaviour {
public:
    void OnStateEnter(Animator& animator) override;
};

class TobboBatOff : public StateBehaviour {
public:
    void OnStateEnter(Animator& animator) override;
};

}  // namespace game
