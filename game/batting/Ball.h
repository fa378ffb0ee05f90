#pragma once

#include <map>
#include <unordered_map>
#include <vector>

#include "engine/effects/ParticleSystem.h"
#include "engine/graphics/Material.h"
#include "game/app/BattingResult.h"
#include "game/play/ball/BallEffect.h"
#include "game/play/ball/PitchType.h"

namespace game {

class BattingController;
class RigidBall;

/// All that is seen of a ball before the bat meets it: the ball and its spin, its shadow, fake
/// balls, trails, the spark of a hit. The pitcher moves it, the batter reads where it is.
class Ball : public Component {
public:
    void OnFrame() override;

    // Loading

    /// Looks up its parts by name and hides them.
    void Init(BattingController& controller);
    // Make what a first hit needs, out of sight, so that it doesn't stall.
    void CacheBattingEffect();
    void CachePoolObject();
    void RainbowBall();  // home runs get the sparks and the trail of a rainbow

    // A pitch

    void StartPitching(BallEffect::EffectType type, PitchType pitchType);
    /// Shows that many fake balls beside the ball; more are made when they are missing.
    void ActiveFakeBall(int nCount, bool bFire);
    void SetFakePosition(const std::vector<Vec3>& pos);  // from the ball
    void SetPosition(Vec3 pos);
    void SetPosition(float x, float y, float z) { SetPosition(Vec3(x, y, z)); }
    Vec3 GetPosition() const;
    const Ref<Node>& GetTransform() const { return m_PitchingBall; }
    void SetBallSize(float size);
    void SetVanishCount(int count) { m_ForceVanishCount = count; }  // pitches to come, unseen
    void EnableShadowSizeUpdate(bool enabled) { m_ShadowSizeUpdate = enabled; }
    void VanishBall();
    void StopBallRotate();
    void StopBall();  // where it is
    void RemoveBall();
    bool IsPitchingBallActive() const { return m_PitchingBall && m_PitchingBall->ActiveInTree(); }
    void HideShadow();

    // A hit. `force` is the velocity with which the ball leaves.

    void Impact(Vec3 force, BattingResult result);
    Ref<Node> RigidBall() const;  // the hit ball that cameras follow, or none
    void PickUpBall();            // they stop to
    std::vector<Ref<Node>> GetRigidBalls() const;
    bool IsLastBall(const Node& obj) const;
    void ResetLastBallId();

    Ref<Material> BallMaterial() const;
    const Ref<ParticleSystem>& SparkleBallEffect() const { return m_SparkleBallEffect; }
    const Ref<ParticleSystem>& RiseBallEffect() const { return m_RiseBallEffect; }

    static Vec3 GeneratePitchTypeRotation(Vec3 axis, float amount);

    FIELDS(m_BallMaterial, m_BrixaBallMaterial, m_FakeBall, m_FakeShadow, m_SparkleBallEffect,
           m_RiseBallEffect)

private:
    void UpdateShadow();
    void StartBallRotate(PitchType pitchType);
    Node& Spark(const Ref<Node>& original, Vec3 position);

    Ref<Material> m_BallMaterial, m_BrixaBallMaterial;
    Ref<BattingController> m_Controller;
    Ref<Node> m_PitchingBall;
    Ref<Node> m_Ball;  // the visible one, that spins
    Vec3 m_BallSize{1};
    Ref<Node> m_ShadowTrans;
    Vec3 m_DefaultShadowSize{1};
    float m_ShadowBaseY = 0;
    bool m_ShadowSizeUpdate = false;  // the shadow grows with the ball's height
    Ref<game::RigidBall> m_RigidBall;
    Ref<BallEffect> m_Effect;
    std::map<BattingResult, Ref<Node>> m_EffectDict;    // sparks; empty in the low quality
    std::unordered_map<Ref<Node>, Ref<Node>> m_Sparks;  // made so far, by their templates
    int m_ForceVanishCount = 0;
    std::vector<Ref<Node>> m_FakeBall, m_FakeShadow;  // the first is copied when more are needed
    Ref<ParticleSystem> m_SparkleBallEffect, m_RiseBallEffect;
};

}  // namespace game
