/*
 * Plays a pitcher's states and turns them into timed callbacks. SetAnimState passes motion and
 * state to the animator, then starts a timer for STEPIN or PITCHING; its end calls what
 * PitcherController::Init has set. The times come from m_MotionTime, not from the animation, so
 * the two must be kept in step.
 */
#include "game/batting/PitcherModelBase.h"

#include "game/app/App.h"
#include "game/batting/BattingController.h"
#include "game/play/players/BlobShadow.h"

namespace game {

void PitcherModelBase::OnLate() {
    BlobShadow::Follow(m_ShadowTrans, m_ShadowOrigin);
}

// Without an animator no timer starts either, so the ball is never released.
void PitcherModelBase::SetAnimState(PitcherState state) {
    if (!m_Animator) return;
    m_Animator->SetFloat("MotionType", static_cast<float>(m_MotionType));
    m_Animator->SetInt("PitchingState", static_cast<int>(state));
    switch (state) {
        case PitcherState::STEPIN:
            App::SetTimeout(Bind(this, &PitcherModelBase::OnStepInEventCallback),
                            m_MotionTime.StepInTime);
            break;
        case PitcherState::PITCHING:
            OnStartPitchingCallback();
            App::SetTimeout(Bind(this, &PitcherModelBase::OnReleaseCallback),
                            m_MotionTime.ReleaseTime);
            break;
        case PitcherState::IDLE: {
            const auto& controller = BattingController::I();
            // Gives the hand its ball back after a release, but only in batting mode.
            if (controller && controller->m_PlayMode == PLAY_MODE::batting) SetBallVisible(true);
            break;
        }
        default:
            break;
    }
}

void PitcherModelBase::OnStepInEventCallback() {
    if (m_StepInEventCallback) m_StepInEventCallback();
}

void PitcherModelBase::OnStartPitchingCallback() {
    if (m_StartPitchingCallback) m_StartPitchingCallback();
}

void PitcherModelBase::OnReleaseCallback() {
    // The callback comes first, so the thrown ball is already in place when the one in the hand
    // disappears.
    if (m_ReleaseCallback) m_ReleaseCallback();
    SetBallVisible(false);
}

void PitcherModelBase::SetStepInEventCallback(std::function<void()> callback) {
    m_StepInEventCallback = std::move(callback);
}

void PitcherModelBase::SetStartPitchingCallback(std::function<void()> callback) {
    m_StartPitchingCallback = std::move(callback);
}

void PitcherModelBase::SetReleaseCallback(std::function<void()> callback) {
    m_ReleaseCallback = std::move(callback);
}

void PitcherModelBase::SetBallVisible(bool visible) {
    if (m_Ball) m_Ball->SetActive(visible);
}

}  // namespace game
