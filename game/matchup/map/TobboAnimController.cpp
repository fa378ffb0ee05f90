/*
 * Shows and hides the mascot's bat as his animator changes state, and fires the triggers for
 * walking and jumping. Most states go through the TobboAnimController beside the animator, which
 * switches the bat's whole node; the idle state switches only the renderer of a node it finds by
 * name.
 */
#include "game/matchup/map/TobboAnimController.h"

#include "engine/motion/Animator.h"

namespace game {

COMPONENT(TobboAnimController)
COMPONENT(TobboStateMachine)
COMPONENT(TobboIdleStateBehaviour)
COMPONENT(TobboBatOn)
COMPONENT(TobboBatOff)

namespace {

void ShowBat(const Animator& animator, bool shown) {
    if (const auto mascot = animator.Get<TobboAnimController>()) mascot->SetActiveBat(shown);
}

}  // namespace

void TobboAnimController::ChangeWalkMotion() {
    Get<Animator>()->SetTrigger("stageWalk");
}

void TobboAnimController::ChangeJumpMotion() {
    Get<Animator>()->SetTrigger("stageJump");
}

void TobboStateMachine::OnStateEnter(Animator& animator) {
    const auto mascot = animator.Get<TobboAnimController>();
    // Read before the bat is shown, or the exit could not tell whether he held it already.
    m_IsBat = mascot && mascot->GetActiveBat();
    ShowBat(animator, true);
}

void TobboStateMachine::OnStateExit(Animator& animator) {
    if (!m_IsBat) ShowBat(animator, false);
}

void TobboIdleStateBehaviour::OnStateEnter(Animator& animator) {
    // A failed search is repeated at the next entry.
    if (!m_Bat) {
        const Ref<Node> bat = animator.Owner().FindDeep("bat:B_bat_Rswing");
        if (bat) m_Bat = bat->Get<Renderer>();
    }
    if (m_Bat) m_Bat->SetEnabled(true);
}

void TobboIdleStateBehaviour::OnStateExit(Animator&) {
    if (m_Bat) m_Bat->SetEnabled(false);
}

void TobboBatOn::OnStateEnter(Animator& animator) {
    ShowBat(animator, true);
}

void TobboBatOff::OnStateEnter(Animator& animator) {
    ShowBat(animator, false);
}

}  // namespace game
