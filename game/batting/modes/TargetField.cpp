/*
 * Follows one pitch at a time from OpenPitch to a single outcome. The pitch ends when its ball
 * hits a target or a failure collider, when the time after the swing runs out, or when the scene
 * closes it. All of these meet in End, where the open flag lets only the first through. Balls are
 * told apart by asking the manager's Ball for the last one, so stragglers can't decide a later
 * pitch.
 */
#include "game/batting/modes/TargetField.h"

#include "game/app/FrameSteps.h"
#include "game/batting/Ball.h"
#include "game/play/ball/BallTimeout.h"

namespace game {

COMPONENT(TargetField)

void TargetField::OnBegin() {
    for (const auto& target : m_arrTarget) {
        target->SetBallHitCallback(Bind(this, &TargetField::BallHitTarget));
    }
    const auto onFailure = [this](Node& object, Vec3) {
        // A ball of an earlier pitch may get here late and must not end the present one.
        if (m_BattingManager->Ball->IsLastBall(object)) ClosePitch();
    };
    for (const auto& receiver : m_FailureCollider)
        receiver->SetEnterCallback(Bind(this, onFailure));
    if (m_arrTarget.empty()) return;
    const Vec3 first = m_arrTarget[0]->GetDefaultPos();
    // The angle away from straight ahead, whichever side the target is on: x 10 and z 30 give
    // about 18 degrees, x 30 and z 30 give 45. It replaces the value set in the fields, which
    // counts only when there are no targets.
    m_BattingBallDirLR = 90 - glm::degrees(std::atan2(std::abs(first.z), std::abs(first.x)));
}

// The pitch

void TargetField::OpenPitch() {
    m_BattingManager->Ball->ResetLastBallId();
    m_isPitchOpen = true;
    m_fReaultCheckTime = 0;
    m_bFollowCamera = false;
    // The identity rotation undoes the turn that FollowBall gave the camera.
    m_MainCamera->Owner().SetLocalRotation(Quat(1, 0, 0, 0));
}

Ref<BattingTarget> TargetField::Raise(int number, bool bSpecial) {
    if (number < 1 || number > static_cast<int>(m_arrTarget.size())) {
        Log::Warning("{}: the server raises target {}, but there are {}", Owner().Path(), number,
                     m_arrTarget.size());
        return nullptr;
    }
    const Ref<BattingTarget>& target = m_arrTarget[number - 1];
    target->SetColor(bSpecial);
    target->StartInAnimation();
    return target;
}

void TargetField::WaitForBall() {
    m_fReaultCheckTime = RESULTTIMEOUT;
}

void TargetField::LeadBall(EBATTING_RESULT_DIRECTION direction) {
    const AimedHomerun flight{m_BattingBallSpeed, m_BattingBallDirLR, m_BattingBallDirUP,
                              m_BattingBallDirRnd};
    m_BattingManager->SetRigidBallVelocity(flight.Velocity(direction));
    m_bFollowCamera = true;
}

void TargetField::OnFrame() {
    if (m_bFollowCamera && Time::Scale() > 0) FollowBall();
    // Zero means that no clock is running, so the timeout closes a pitch once and not on each
    // later frame.
    if (m_fReaultCheckTime <= 0) return;
    m_fReaultCheckTime -= Time::Delta();
    if (m_fReaultCheckTime <= 0) ClosePitch();
}

void TargetField::FollowBall() {
    constexpr float left = 0.9f;  // of the way to it, after each thirtieth of a second
    const Ref<Node> ball = m_BattingManager->Ball->RigidBall();
    if (!ball) return;
    Node& camera = m_MainCamera->Owner();
    const Quat facing = LookRotation(ball->Position() - camera.Position());
    // One step covers 0.1 of the way and two cover 1 - 0.81 = 0.19, just as two single steps
    // would, so the camera's pace doesn't hang on the frame rate.
    const float part = 1 - std::pow(left, static_cast<float>(FrameSteps()));
    camera.SetRotation(glm::slerp(camera.Rotation(), facing, part));
    m_BattingManager->SetInitMainCameraRotate(camera.Rotation());
}

// What comes of it

/// A target reports each contact point, also of balls of earlier pitches that still roll.
void TargetField::BallHitTarget(BattingTarget& target, Node& ball, Vec3 point) {
    if (!target.IsEnable()) return;
    if (!m_isPitchOpen || !m_BattingManager->Ball->IsLastBall(ball)) {
        // Such a ball may knock the target down for show, but the pitch stays as it is and no
        // outcome is told.
        if (m_isKnockedByAnyBall) target.StartHitAnimation();
        return;
    }
    target.StartHitAnimation();
    m_bFollowCamera = false;
    if (const auto timeout = ball.Get<BallTimeout>()) timeout->SetTimeOut(m_BallStay);
    PlayEffect(m_Effect, point);
    End(&target, point);
}

void TargetField::End(const Ref<BattingTarget>& target, Vec3 point) {
    m_fReaultCheckTime = 0;
    // The clock and the flag are cleared before the callback, which comes last. It may therefore
    // open the next pitch at once without having that state overwritten here.
    if (!std::exchange(m_isPitchOpen, false)) return;
    for (const auto& other : m_arrTarget) {
        if (other->IsEnable() && !m_isStaying) other->StartOutAnimation();
    }
    if (m_onOutcome) m_onOutcome(target, point);
}

// Unlike End, this calls no callback and leaves raised targets up; a later hit or ClosePitch finds
// the pitch shut and tells nothing.
void TargetField::Stop() {
    m_isPitchOpen = false;
    m_bFollowCamera = false;
    m_fReaultCheckTime = 0;
}

int TargetField::NumberOf(const Ref<BattingTarget>& target) const {
    const auto found = std::find(m_arrTarget.begin(), m_arrTarget.end(), target);
    // The check for null comes first, as an empty entry in the list would otherwise match a null
    // target and give it a number.
    return target && found != m_arrTarget.end() ? static_cast<int>(found - m_arrTarget.begin()) + 1
                                                : 0;
}

void TargetField::PlayEffect(const Ref<Node>& effect, Vec3 point) {
    if (!effect) return;
    effect->SetPosition(point);
    // Switching it off and on restarts an effect that is still active from an earlier hit.
    effect->SetActive(false);
    effect->SetActive(true);
}

}  // namespace game
