/*
 * Declares the umpire's states and the single component that plays them on a model given by the
 * scene.
 */
#pragma once

#include "engine/motion/Animator.h"
#include "game/app/SingletonComponent.h"

namespace game {

class UmpireController : public SingletonComponent<UmpireController> {
public:
    // The order matters, as the animator gets these as numbers: BALL is 2, STRIKE 3.
    INNER_ENUM(UmpireState, IDLE = 0, PITTING, BALL, STRIKE, FINISH, FINISH_R, FOUL, NUM)

    void OnBegin() override;

    void SetAnimState(UmpireState state);

    FIELDS(m_UmpireModel)

private:
    Need<Node> m_UmpireModel;
    Ref<Animator> m_Animator;
};

}  // namespace game
