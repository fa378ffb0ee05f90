/*
 * Makes the ball follow the state of the game: entering a state starts sounds, launches or hides
 * the ball, and during the pitch its place is copied from the status in each update. Once the bat
 * has met it the direction turns round, and the place of the rigid ball is written to the input.
 * LaunchOf turns the settled result into a launch and a look.
 */
#include "game/pitching/sling/actors/SlingPitchingBallController.h"

#include "game/app/SoundCalls.h"
#include "game/pitching/sling/SlingPitchingUtil.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingBallController)

namespace {

/// How a hit ball leaves: upwards, and towards the mound along z. In metres per second.
struct Launch {
    Vec3 force;
    BattingResult look;  // of sparks and trail
};

Launch LaunchOf(const BallResultStatus& result) {
    switch (result.Result) {
        case EBATTING_RESULT::HOMERUN:
            return {{5, 29, 32}, BattingResult::HOMERUN};
        case EBATTING_RESULT::THREEBASE_HIT:
            return {{2, 12, 21}, BattingResult::THREEBASE_HIT};
        // Flies just like a three-base hit; only the look differs.
        case EBATTING_RESULT::TWOBASE_HIT:
            return {{2, 12, 21}, BattingResult::TWOBASE_HIT};
        case EBATTING_RESULT::SINGLE_HIT:
            return {{1, 11, 13}, BattingResult::SINGLE_HIT};
        case EBATTING_RESULT::FOUL:
            // With nothing along z, a foul goes up and sideways but not towards the mound.
            return {{15, 20, 0}, BattingResult::FOUL};
        case EBATTING_RESULT::OUT:
            // A grounder leaves low, with 3 upwards against 10 forwards, while other outs climb
            // with 18 upwards.
            if (result.OutType == BallResultStatus::OUT_TYPE::GORO_OUT) {
                return {{0.4f, 3, 10}, BattingResult::OUT};
            }
            return {{-3, 18, 10}, BattingResult::OUT};
        // Double and triple plays count as contact in IsBattingSuccess but have no case of their
        // own, so they leave the bat like this.
        default:
            return {{5, 5, 13}, BattingResult::OUT};
    }
}

constexpr Vec3 OutOfSight{0, 0, 10000};

}  // namespace

void SlingPitchingBallController::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
            m_ball->Init();
            // The start of the game needs the rigid ball hidden as well, just like the states
            // below.
            [[fallthrough]];
        case IngameState::PitcherPositioning:
        case IngameState::ChangeBatter_CutScene:
        case IngameState::Finish:
            return m_ball->HideRigidBall();
        case IngameState::BallMove_PitcherToImpactPos:
            SoundCalls::PlaySE("pitching_se_08", 1);
            return StartPitching();
        case IngameState::BallMove_ImpactPosToCatcher:
            return SoundCalls::PlaySE("pitching_se_01", 1);
        case IngameState::BallMove_BattingSuccess:
            PlayBattingSuccessSound(Status().BallResult());
            return Impact(Status().BallResult());
        case IngameState::PitchResult:
            // The rigid ball isn't hidden yet, because OnState still reads it during this state.
            // Each state that can follow PitchResult hides it on entry.
            return m_ball->SetPosition(OutOfSight);
        default:
            return;
    }
}

void SlingPitchingBallController::OnState(IngameState state) {
    switch (state) {
        case IngameState::BallMove_PitcherToImpactPos:
        case IngameState::BallMove_OnImpact:
        case IngameState::BallMove_ImpactPosToCatcher:
            // The place depends on the game's clock alone, so the ball keeps to its path whatever
            // the frame rate.
            return m_ball->SetPosition(Status().CurrentPosition());
        case IngameState::BallMove_BattingSuccess:
        case IngameState::PitchResult:
            // PitchResult also follows pitches that weren't hit, so there may be no rigid ball;
            // nothing is written then.
            if (const auto ball = m_ball->RigidBall()) {
                Input().ball.rigidBallPosition = ball->Position();
            }
            return;
        default:
            return;
    }
}

void SlingPitchingBallController::StartPitching() {
    // A pitch without a real type reaches the model as PitchType::NUM.
    m_ball->StartPitching(
        SlingPitchingUtil::Ball::EPitchTypeToPitchType(Status().Ball().PitchType()),
        Status().IsLeftHandPitcher());
}

void SlingPitchingBallController::PlayBattingSuccessSound(const BallResultStatus& result) {
    using OutType = BallResultStatus::OUT_TYPE;
    // Fouls and grounders share the dull sound, and this is asked first, so a foul gets it
    // whatever its OutType. Fly outs have their own sound, and everything else, clean hits
    // included, takes the last one.
    const bool isDull =
        result.Result == EBATTING_RESULT::FOUL || result.OutType == OutType::GORO_OUT;
    SoundCalls::PlaySE(isDull                               ? "pitching_se_09"
                       : result.OutType == OutType::FLY_OUT ? "pitching_se_04"
                                                            : "pitching_se_05",
                       1);
}

void SlingPitchingBallController::Impact(const BallResultStatus& result) {
    const Launch launch = LaunchOf(result);
    m_ball->Impact(launch.force, launch.look);
}

}  // namespace game::SlingPitching
