/*
 * Plays the batter's part in each step of an at-bat. On entering, a state sets the figure's
 * animation through its owner, and most then report with SendSignal that their part is done, at
 * once or after a timeout that leaves the animation time to play. Some also request the step that
 * comes next, depending on the play mode and on what is still waiting to be shown.
 */
#include "game/batting/BatterStates.h"

#include "game/app/App.h"
#include "game/batting/BatterModel.h"
#include "game/batting/BattingController.h"
#include "game/batting/BattingDirector.h"
#include "game/batting/PitchingCalls.h"

namespace game {

COMPONENT(Batter_StepIn)
COMPONENT(Batter_Idle)
COMPONENT(Batter_Ready)
COMPONENT(Batter_Swing)
COMPONENT(Batter_FollowThrough)
COMPONENT(Batter_LookOut)

using BatterState = BatterController::BatterState;

void Batter_StepIn::OnEnter() {
    mOwner->SetAnimState(BatterState::STEPIN);
    SendSignal();
}

void Batter_Idle::OnEnter() {
    BattingController& game = *mOwner->GameController();
    game.DoNonPauseAction();
    // With nothing left to show, the next pitch begins: directly when the player bats, with the
    // choice of course and ball when he pitches. Otherwise Pause comes first.
    if (game.IsFinishedPauseAction()) {
        RequestChangeState(game.m_PlayMode == PLAY_MODE::batting
                               ? BattingState::PitchingAndSwing
                               : BattingState::SelectCourseAndBall);
    } else {
        game.ChangeState(BattingState::Pause);
    }
    SendSignal();
    mOwner->SetAnimState(BatterState::IDLE);
    // Only a speed-up is taken back; a scale below 1 stays as it is.
    if (Time::Scale() > 1) Time::SetScale(1);
    if (game.IsSkipModeSituation) {
        game.SkipShowTiming();
    } else {
        game.SkipHideTiming();
    }
}

void Batter_Ready::OnEnter() {
    // Forgets a result kept from an earlier pitch, which the follow-through would otherwise
    // request again.
    mOwner->isBattingResultNextState = false;
}

void Batter_Ready::OnReleaseBall() {
    mOwner->SetAnimState(BatterState::READY);
    // A swing is allowed only from the release on, not during the windup.
    mOwner->IsEnableSwing = true;
}

void Batter_Ready::OnCalledStrike() {
    constexpr float LookOutTime = 1800;  // ms
    const bool isOut =
        mOwner->GameController()->m_PlayMode == PLAY_MODE::pitching && PitchingCalls::IsOut();
    mOwner->SetAnimState(isOut ? BatterState::LOOKOUTOUT : BatterState::LOOKOUT);
    App::SetTimeout(Bind(this,
                         [this] {
                             SendSignal();
                             RequestChangeState(BattingState::Playing);
                         }),
                    LookOutTime);
}

void Batter_Swing::OnEnter() {
    mOwner->SetAnimState(BatterState::SWING);
    mOwner->BatterModel()->EnableSwingEffect(true);
    SendSignal();
}

void Batter_Swing::OnExit() {
    mOwner->BatterModel()->EnableSwingEffect(false);
}

void Batter_FollowThrough::OnEnter() {
    constexpr float SwingThroughTime = 1000;  // ms
    const BattingController& game = *mOwner->GameController();
    BatterState state = BatterState::FOLLOWTHROUGH;
    if (game.m_PlayMode == PLAY_MODE::batting) {
        if (BatterModel::IsNormalBatting() && game.IsAnySkipMode()) state = BatterState::FAST_SWING;
    } else if (PitchingCalls::IsOut()) {
        // The whole bat must be in the hand before this clip starts, since it changes hands in it.
        mOwner->BatterModel()->SwingOut();
        state = BatterState::SWINGOUT;
    } else if (PitchingCalls::IsFailuar()) {
        state = BatterState::SWINGFAILUAR;
    }
    mOwner->SetAnimState(state);
    // The pitch was over before the bat came through, so its next step was kept until now.
    if (mOwner->isBattingResultNextState) {
        RequestChangeState(mOwner->battingResultNextState);
        mOwner->isBattingResultNextState = false;
    }
    // A hit ball leads on at once. Else the next step would pull the bat back.
    const bool isMissed = game.BattingResultDetail == BattingResult::WHIFF;
    if (!isMissed && game.m_PlayMode == PLAY_MODE::batting) return SendSignal();
    // A miss, and any swing in the duel, holds the step for a second so that the swing can end.
    App::SetTimeout(Bind(this, [this] { SendSignal(); }), SwingThroughTime);
}

void Batter_LookOut::OnEnter() {
    mOwner->SetAnimState(BatterState::LOOKOUT);
}

}  // namespace game
