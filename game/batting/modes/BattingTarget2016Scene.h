#pragma once

#include <vector>

#include "game/batting/AimedHomerun.h"
#include "game/batting/modes/BattingBoss2016Scene.h"
#include "game/batting/modes/BattingTarget.h"
#include "game/play/ball/ColliderEventReceiver.h"

namespace game {

/// Targets come up in the outfield; each that a ball touches scores.
class BattingTarget2016Scene : public BattingBoss2016SceneBase {
public:
    static constexpr float RESULTTIMEOUT = 3;  // seconds after a hit

    BattingTarget2016Scene() : BattingBoss2016SceneBase(TutorialIds::BATTING_TARGET) {}

    void OnBegin() override;
    void OnFrame() override;

    FIELDS_OF(BattingBoss2016SceneBase, m_BattingBallSpeed, m_BattingBallDirLR, m_BattingBallDirUP,
              m_BattingBallDirRnd, m_arrTarget, m_FailureCollider, m_MainCamera, m_Effect)

protected:
    void BeginPitchingCallback() override;
    void BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION eDir,
                               bool bBatterRight) override;
    void EndFunction() override;

private:
    void RaiseTargets();
    void FollowBall();
    void BallHitTargetCallback(BattingTarget& target, Node& ball, Vec3 point);
    void BallHitFailureCallback(Node& object);
    void FinishPitch();  // once for each

    float m_BattingBallSpeed = 50;
    float m_BattingBallDirLR = 20;
    float m_BattingBallDirUP = -40;
    float m_BattingBallDirRnd = 5;
    std::vector<Ref<BattingTarget>> m_arrTarget;
    std::vector<Ref<ColliderEventReceiver>> m_FailureCollider;  // ground and fences
    Need<Camera> m_MainCamera;
    Ref<Node> m_Effect;  // of a hit target
    bool m_bFollowCamera = false;
    bool m_isPitchOpen = false;  // something may still come of it
    float m_fReaultCheckTime = 0;
};

}  // namespace game
