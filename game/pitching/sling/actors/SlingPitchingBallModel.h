#pragma once

#include "game/play/ball/BallEffect.h"
#include "game/play/ball/PitchType.h"
#include "game/play/ball/RigidBall.h"

namespace game::SlingPitching {

/// Its balls keep their size: the cameras follow them from near by.
class SlingPitchingRigidBall : public RigidBall {
public:
    void Impact(Vec3 force, Vec3 ballPos, BattingResult result,
                const Ref<Material>& ballMaterial) override {
        CommonPartImpact(force, ballPos, result, ballMaterial);
    }
};

/// The ball on its way to the plate, and the one that flies off the bat.
class SlingPitchingBallModel : public Component {
public:
    void OnLate() override;

    void Init();
    void SetPosition(Vec3 position) { m_PitchingBall->SetLocalPosition(position); }
    void StartPitching(PitchType type, bool isLeftHand,
                       BallEffect::EffectType effect = BallEffect::EffectType::NONE);
    void RemoveBall();  // the pitched one
    /// The bat meets the ball: it leaves with that velocity, in metres per second.
    void Impact(Vec3 force, BattingResult result);
    void HideRigidBall();
    Ref<Node> RigidBall() const { return m_RigidBall->BallTransform(); }

private:
    void SetBallSize(float size);
    void StartBallRotate(PitchType type, bool isLeftHand);
    void PlaceShadow();

    Ref<Node> m_PitchingBall;
    Ref<Node> m_Ball;                         // the part that spins
    Ref<SlingPitchingRigidBall> m_RigidBall;  // none where no ball is hit
    Ref<BallEffect> m_Effect;
    Ref<Node> m_ShadowTrans;
    Vec3 m_DefaultShadowSize{1};
    Ref<Node> m_ImpactEffect;
};

}  // namespace game::SlingPitching
