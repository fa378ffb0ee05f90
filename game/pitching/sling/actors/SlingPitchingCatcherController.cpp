/*
 * Moves the catcher and the umpire through each pitch. The catcher centres his glove at the
 * wind-up, starts to catch after a delay that depends on the ball's speed, and shifts the glove to
 * the point of impact once the ball is in the air. The umpire gets ready at the wind-up and calls
 * the result with a gesture and a voice. Both controllers act only on entering a state, and reach
 * the figures through their shared instances.
 */
#include "game/pitching/sling/actors/SlingPitchingCatcherController.h"

#include "game/app/App.h"
#include "game/app/RunAfter.h"
#include "game/app/SoundCalls.h"
#include "game/pitching/sling/SlingPitchingUtil.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingCatcherController)
COMPONENT(SlingPitchingUmpireController)

using CatcherState = CatcherController::CatcherState;
using UmpireState = UmpireController::UmpireState;

// The catcher

void SlingPitchingCatcherController::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PitcherPositioning:
        case IngameState::ChangeBatter_CutScene:
        case IngameState::Finish:
            return CatcherController::I()->SetAnimState(CatcherState::IDLE);
        case IngameState::PitcherThrowMotion:
            return StartCatchMotion();
        case IngameState::BallMove_PitcherToImpactPos:
            return CatcherController::I()->SetCatchPosition(
                ConvertToCatherControllerAnimPosition(Status().Ball().ImpactPos()));
        default:
            return;
    }
}

void SlingPitchingCatcherController::StartCatchMotion() {
    constexpr float speedTime = 50, motionTime = 1.5f;
    CatcherController::I()->SetCatchPosition(Vec3(0));
    // A slower ball is caught later: at a speed of 100 the wait is 50 / 100 + 1.5 = 2 seconds, at
    // 50 it is 2.5. The speed must not be 0. RunAfter wants milliseconds, hence the 1000 below.
    const float seconds = speedTime / Status().Ball().Speed() + motionTime;
    StartRoutine(RunAfter([] { CatcherController::I()->SetAnimState(CatcherState::CATCH); },
                          seconds * 1000));
}

Vec3 SlingPitchingCatcherController::ConvertToCatherControllerAnimPosition(Vec3 impactPosition) {
    constexpr Vec2 reach(-1.2f, 1.25f);
    const Vec2 pos01 = SlingPitchingUtil::StrikeZone::ScenePosToPos01(impactPosition);
    // The middle of the zone, (0.5, 0.5), becomes 0, and the corner (1, 1) becomes (-0.6, 0.625).
    // The negative reach mirrors x, so the glove's animation counts sideways in the opposite
    // direction to the zone.
    return Vec3((pos01 - Vec2(0.5f)) * reach, 0);
}

// The umpire

void SlingPitchingUmpireController::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PitcherPositioning:
        case IngameState::ChangeBatter_CutScene:
            return UmpireController::I()->SetAnimState(UmpireState::IDLE);
        case IngameState::PitcherThrowMotion:
            return UmpireController::I()->SetAnimState(UmpireState::PITTING);
        case IngameState::PitchResult:
            // Only this state goes on to the calls below.
            break;
        default:
            return;
    }
    switch (Status().BallResult().Result) {
        case EBATTING_RESULT::WHIFF:
        case EBATTING_RESULT::STRIKE:
            return OnStrike();
        case EBATTING_RESULT::FOUL:
            UmpireController::I()->SetAnimState(UmpireState::FOUL);
            return SoundCalls::PlaySE("umpire_voice_05", 1);
        case EBATTING_RESULT::BALL:
            UmpireController::I()->SetAnimState(UmpireState::BALL);
            // The ball that completes a walk has its own voice, but the same gesture as the
            // others.
            return SoundCalls::PlaySE(
                Status().Score().IsNeed4BallCall ? "umpire_voice_07" : "umpire_voice_03", 1);
        // Balls that were hit into play get no call from him.
        default:
            return;
    }
}

void SlingPitchingUmpireController::OnStrike() {
    const bool isOut = Status().Score().IsNeedOutCall;
    UmpireController::I()->SetAnimState(isOut ? UmpireState::FINISH : UmpireState::STRIKE);
    SoundCalls::PlaySE("umpire_voice_02", 1);
    // The second voice waits 1.1 seconds, so that it follows the strike call instead of covering
    // it.
    if (isOut) App::SetTimeout([] { SoundCalls::PlaySE("umpire_voice_04", 1); }, 1100);
}

}  // namespace game::SlingPitching
