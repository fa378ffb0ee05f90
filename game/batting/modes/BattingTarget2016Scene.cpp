#include "game/batting/modes/BattingTarget2016Scene.h"

#include "game/app/MatchupPlayData.h"
#include "game/app/SoundCalls.h"
#include "game/batting/Ball.h"
#include "game/play/ball/BallTimeout.h"

namespace game {

COMPONENT(BattingTarget2016Scene)

void BattingTarget2016Scene::OnBegin() {
    BattingBoss2016SceneBase::OnBegin();
    for (const auto& target : m_arrTarget) {
        target->SetEventWorld(MatchupPlayData::WorldType == MatchupData::WORLDTYPE::EVENTWORLD);
        target->SetBallHitCallback(Bind(this, &BattingTarget2016Scene::BallHitTargetCallback));
    }
    for (const auto& receiver : m_FailureCollider) {
        receiver->SetEnterCallback(
            Bind(this, [this](Node& object, Vec3) { BallHitFailureCallback(object); }));
    }
    if (m_arrTarget.empty()) return;
    const Vec3 first = m_arrTarget[0]->GetDefaultPos();
    m_BattingBallDirLR = 90 - glm::degrees(std::atan2(std::abs(first.z), std::abs(first.x)));
}

// The pitch

void BattingTarget2016Scene::BeginPitchingCallback() {
    m_BattingManager->Ball->ResetLastBallId();
    BattingBoss2016SceneBase::BeginPitchingCallback();
    RaiseTargets();
    m_isPitchOpen = true;
    m_bFollowCamera = false;
    m_MainCamera->Owner().SetLocalRotation(Quat(1, 0, 0, 0));
}

void BattingTarget2016Scene::RaiseTargets() {
    const auto& lists = m_cData.bossStage.missionData.targetData;
    const auto pitch = static_cast<size_t>(m_nBallCount);
    if (pitch >= lists.size()) return;
    for (const int number : lists[pitch].dir) {
        if (number >= 1 && number <= static_cast<int>(m_arrTarget.size())) {
            m_arrTarget[number - 1]->StartInAnimation();
        } else {
            Log::Warning("{}: the server raises target {}, but there are {}", Owner().Path(),
                         number, m_arrTarget.size());
        }
    }
}

void BattingTarget2016Scene::BattingResultCallback(EBATTING_RESULT eResult,
                                                   EBATTING_RESULT_DIRECTION eDir, bool) {
    m_fReaultCheckTime = RESULTTIMEOUT;
    CountPitch();
    if (BattingManager::IsHR(eResult)) {
        const AimedHomerun flight{m_BattingBallSpeed, m_BattingBallDirLR, m_BattingBallDirUP,
                                  m_BattingBallDirRnd};
        m_BattingManager->SetRigidBallVelocity(flight.Velocity(eDir));
        m_bFollowCamera = true;
    } else if (eResult == EBATTING_RESULT::FOUL || eResult == EBATTING_RESULT::WHIFF ||
               eResult == EBATTING_RESULT::STRIKE) {
        FinishPitch();
    }
}

void BattingTarget2016Scene::OnFrame() {
    if (m_bFollowCamera && Time::Scale() > 0) FollowBall();
    BattingBoss2016SceneBase::OnFrame();
    if (m_fReaultCheckTime <= 0) return;
    m_fReaultCheckTime -= Time::Delta();
    if (m_fReaultCheckTime <= 0) FinishPitch();
}

void BattingTarget2016Scene::FollowBall() {
    constexpr float turn = 0.1f;  // a frame
    const Ref<Node> ball = m_BattingManager->Ball->RigidBall();
    if (!ball) return;
    Node& camera = m_MainCamera->Owner();
    const Quat facing = LookRotation(ball->Position() - camera.Position());
    camera.SetRotation(glm::slerp(camera.Rotation(), facing, turn));
    m_BattingManager->SetInitMainCameraRotate(camera.Rotation());
}

// What comes of it

void BattingTarget2016Scene::BallHitTargetCallback(BattingTarget& target, Node& ball, Vec3 point) {
    if (!m_isPitchOpen || m_Finish) return;
    target.StartHitAnimation();
    m_bFollowCamera = false;
    AddScore(1);
    if (const auto timeout = ball.Get<BallTimeout>()) timeout->SetTimeOut(0);
    if (m_Effect) {
        m_Effect->SetPosition(point);
        m_Effect->SetActive(false);
        m_Effect->SetActive(true);
    }
    SoundCalls::PlaySE("HitTarget", 1);
    FinishPitch();
}

void BattingTarget2016Scene::BallHitFailureCallback(Node& object) {
    if (m_BattingManager->Ball->IsLastBall(object)) FinishPitch();
}

void BattingTarget2016Scene::FinishPitch() {
    m_fReaultCheckTime = 0;
    if (!std::exchange(m_isPitchOpen, false)) return;
    for (const auto& target : m_arrTarget) {
        if (target->IsEnable()) target->StartOutAnimation();
    }
    CheckFinish();
}

void BattingTarget2016Scene::EndFunction() {
    m_bFollowCamera = false;
    BattingBoss2016SceneBase::EndFunction();
}

}  // namespace game
