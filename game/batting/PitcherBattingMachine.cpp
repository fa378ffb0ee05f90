/*
 * Makes one machine of a list the pitcher's model. InitParam takes over its ball, animator, times
 * and release point, and must run before a pitch, whose sound is timed by them.
 */
#include "game/batting/PitcherBattingMachine.h"

#include "game/batting/MachineFigure.h"

namespace game {

COMPONENT(PitcherBattingMachine)

void PitcherBattingMachine::OnBegin() {
    for (const auto& machine : m_listMachine) {
        // The current model is spared, in case InitParam has already chosen it.
        if (machine && machine != m_Model) machine->SetActive(false);
    }
}

void PitcherBattingMachine::InitParam(EBATTINGMACHINE_TYPE type) {
    // `at` throws for a type without a machine, before anything has changed.
    const auto& machine = m_listMachine.at(static_cast<size_t>(type));
    if (m_Model && m_Model != machine) m_Model->SetActive(false);
    const MachineFigure figure(machine, Owner(), m_fSpeed);
    m_Model = machine;
    m_Ball = figure.ball;
    m_Animator = figure.animator;
    m_MotionTime = figure.motionTime;
    m_MotionType = {};
    m_cBallRelasePoint = figure.releasePoint;
}

void PitcherBattingMachine::OnStartPitchingCallback() {
    PitcherModelBase::OnStartPitchingCallback();
    MachineFigure::PlayThrow(*this, m_MotionTime.ReleaseTime);
}

}  // namespace game
