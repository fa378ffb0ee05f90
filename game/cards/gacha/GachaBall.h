#pragma once

#include <string>

#include "engine/effects/ParticleSystem.h"
#include "engine/physics/RigidBody.h"
#include "game/Game.h"

namespace game {

/// The ball that the batter of a draw hits. While it is active it steps the physics.
class GachaBall : public Component {
public:
    void OnWake() override;
    void OnFixed() override;

    void Init();
    void InitTransform() { Owner().SetLocalPosition(Vec3(0)); }
    void InitEffect();
    void Show() { Owner().SetActive(true); }
    void Hide();
    void ShowTrailEffect();
    void HideTrailEffect();
    void Impact();  // and off it flies
    Ref<Node> GetRigidBallTransform() const { return m_RigidBallTransform; }
    std::string GetAssetName() const;

    bool IsLoaded = false;
    bool IsLoading = false;

    FIELDS(m_RigidBallTransform, m_BallRigidbody, m_StartPositionTransform, m_ImpactHibanaEffect,
           m_BallForce, m_MateGachaBallForce)

private:
    Need<Node> m_RigidBallTransform;
    Need<RigidBody> m_BallRigidbody;
    Need<Node> m_StartPositionTransform;
    Need<ParticleSystem> m_ImpactHibanaEffect;
    Vec3 m_BallForce{0, 30, 42}, m_MateGachaBallForce{0, 24, 30};  // metres a second
    Ref<Node> m_TrailEffect;
    float m_DefaultScale = 1;
};

}  // namespace game
