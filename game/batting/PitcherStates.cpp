/*
 * Steers the pitcher through the steps of an at-bat. On entry a state passes its animation to the
 * owner, moves the camera or starts a routine, and SendSignal reports that its step is done. The
 * routines look at an animator once a frame, and OnExit stops them so that none acts after its
 * state has gone.
 */
#include "game/batting/PitcherStates.h"

#include "game/batting/BatterController.h"
#include "game/batting/BattingController.h"
#include "game/batting/BattingDirector.h"

namespace game {

COMPONENT(Pitcher_StepIn)
COMPONENT(Pitcher_Idle)
COMPONENT(Pitcher_SelectCourseAndBall)
COMPONENT(Pitcher_Pitching)

using PitcherState = PitcherController::PitcherState;

void Pitcher_StepIn::OnEnter() {
    mOwner->SetAnimState(PitcherState::STEPIN);
    SendSignal();
}

void Pitcher_Idle::OnEnter() {
    mOwner->SetAnimState(PitcherState::IDLE);
    StartRoutine(WaitForIdle());
}

void Pitcher_Idle::OnExit() {
    StopRoutines();  // a forced step may come before he stands still
}

Routine Pitcher_Idle::WaitForIdle() {
    const auto standsStill = [](Animator& pitcher) {
        const auto state = pitcher.State();
        // The step-in pose counts as standing still too, so the wait can end before the idle one
        // is reached.
        return state.Is("RightHandLayer.Idle") || state.Is("RightHandLayer.StepIn");
    };
    const Ref<Animator> pitcher = mOwner->AttachedAnimator();
    while (!standsStill(*pitcher)) co_await NextFrame();
    while (mOwner->BattingController->PlayingHomerunAnim) co_await NextFrame();
    SendSignal();
}

void Pitcher_SelectCourseAndBall::OnEnter() {
    mOwner->BattingController->MoveCamera();
    SendSignal();
}

void Pitcher_Pitching::OnEnter() {
    if (mOwner->BattingController->m_PlayMode == PLAY_MODE::batting) StartRoutine(WaitForBatter());
}

// Sends no signal itself: the step stays open until OnReleaseBall.
Routine Pitcher_Pitching::WaitForBatter() {
    const Ref<Animator> batter = mOwner->BattingController->BatterController->AttachedAnimator();
    while (!batter->State().Is("RightHandLayer.Idle")) co_await NextFrame();
    mOwner->SetAnimState(PitcherState::PITCHING);
    mOwner->StartPitching();
}

void Pitcher_Pitching::OnExit() {
    StopRoutines();
    // Needed when the state is left before the release, as PITCHING would otherwise remain set.
    mOwner->SetAnimState(PitcherState::IDLE);
}

void Pitcher_Pitching::OnReleaseBall() {
    mOwner->SetAnimState(PitcherState::IDLE);
    SendSignal();
}

}  // namespace game
