#pragma once

#include "engine/motion/Animator.h"
#include "game/app/SingletonComponent.h"
#include "game/play/players/PitcherParam.h"

namespace game {

/// The man behind the plate. The pitching games move him.
class CatcherController : public SingletonComponent<CatcherController> {
public:
    INNER_ENUM(CatcherState, IDLE = 0, CATCH, NUM)

    void OnBegin() override { SetAnimState(CatcherState::IDLE); }

    void SetAnimState(CatcherState state);
    void SetCatchPosition(Vec3 impactPosition);  // where his glove goes
    /// His club's uniform, and a protector in its colour.
    void LoadTexture(int teamId, PitcherParam::RaceType skin);

    FIELDS(m_CatcherModel, m_Animator, m_MainSurface, m_Cap)

private:
    Need<Node> m_CatcherModel;
    Need<Animator> m_Animator;
    Need<Node> m_MainSurface;
    Need<Node> m_Cap;
};

}  // namespace game
