/*
 * Plays the batter's part as the game changes state. A new figure steps in at the start and at
 * each change of batter, idles while the player aims, gets ready one second after the wind-up
 * begins, and swings or watches while the ball flies. The controller decides what happens and
 * when, and the model turns that into animator values and sound. The waits are routines, and the
 * outcome is read from the status only when the flight's wait is over.
 */
#include "game/pitching/sling/actors/SlingPitchingBatterController.h"

#include "game/app/SoundCalls.h"
#include "game/pitching/sling/SlingPitchingUtil.h"
#include "game/play/players/BackName.h"
#include "game/play/players/PlayersNumberCreator.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingBatterModel)
COMPONENT(SlingPitchingBatterController)

// The figure

void SlingPitchingBatterModel::SetParam(const game::BatterParam& param) {
    m_stance = param.Type();
    InitParam(param, false);
    // Clears the state that the last batter ended in before the new one steps in.
    Animator()->SetInt("BatterState", 0);
    Animator()->Play("StepIn");
    ShowShadow();
}

void SlingPitchingBatterModel::SetAnimState(BatterState state) {
    if (state == BatterState::SWING) {
        Animator()->SetFloat("BallHeight", 0);
        Animator()->SetFloat("BallSide", 0);
        SoundCalls::RestartSE("34");
    }
    // The number of the enum value goes straight to the animator, so the order of BatterState has
    // to match the animator's transitions.
    Animator()->SetInt("BatterState", static_cast<int>(state));
}

// What he does

void SlingPitchingBatterController::OnBegin() {
    if (m_NumberCreator) m_NumberCreator->Init();
}

void SlingPitchingBatterController::OnEnter(IngameState state) {
    constexpr float BatToBall = 0.37f;  // seconds from the start of a swing
    switch (state) {
        case IngameState::PlayBall:
        case IngameState::ChangeBatter_CutScene:
            return RefleshModel();
        case IngameState::ThrowUI_Wait:
            return m_BatterModel->SetAnimState(BatterState::IDLE);
        case IngameState::PitcherThrowMotion:
            StartRoutine(DelayReadyMotion(1));
            return;
        case IngameState::BallMove_PitcherToImpactPos:
            // Counts back from the arrival, so that bat and ball meet. A ball that flies for 0.5
            // seconds gets a swing that starts after 0.13.
            StartRoutine(DelayBattingMotion(
                SlingPitchingUtil::Ball::Speed2Time(Status().Ball().Speed()) - BatToBall));
            return;
        default:
            return;
    }
}

void SlingPitchingBatterController::RefleshModel() {
    const game::BatterParam& param = Status().PlayersIndex().GetCurrentBatter().param;
    m_BatterModel->SetParam(param);
    if (m_NumberCreator) {
        m_NumberCreator->SetData(param.TeamId(), param.UniformNumber(), BackName(param.NameEng()));
    }
}

Routine SlingPitchingBatterController::DelayReadyMotion(float seconds) {
    co_await Seconds(seconds);
    m_BatterModel->SetAnimState(BatterState::READY);
}

Routine SlingPitchingBatterController::DelayBattingMotion(float seconds) {
    co_await Seconds(seconds);
    const EBATTING_RESULT result = Status().BallResult().Result;
    const bool isStrikeOut = Status().Score().IsNeedOutCall;
    // He swings at what he hits and at a WHIFF, and watches everything else. A strikeout only
    // changes which ending is played.
    if (!SlingPitchingUtil::IsBattingSuccess(result) && result != EBATTING_RESULT::WHIFF) {
        m_BatterModel->SetAnimState(isStrikeOut ? BatterState::LOOKOUTOUT : BatterState::LOOKOUT);
        co_return;
    }
    m_BatterModel->SetAnimState(BatterState::SWING);
    // The swing gets a tenth of a second before the animator is told how it ends.
    co_await Seconds(0.1f);
    m_BatterModel->SetAnimState(isStrikeOut ? BatterState::SWINGOUT : BatterState::FOLLOWTHROUGH);
}

}  // namespace game::SlingPitching
