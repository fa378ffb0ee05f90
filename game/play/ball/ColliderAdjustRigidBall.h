#pragma once

#include "engine/physics/SphereCollider.h"
#include "game/play/ball/RigidBall.h"

namespace game {

/// Hit balls that shrink to a fixed size and still touch targets like large ones.
class ColliderAdjustRigidBall : public RigidBall {
public:
    void Impact(Vec3 force, Vec3 ballPos, BattingResult result,
                const Ref<Material>& ballMaterial) override;
    /// For scene events: the current ball grows small, with its shadow and collider.
    void ReverseBallSize();

    METHODS(ColliderAdjustRigidBall, ReverseBallSize)
    FIELDS_OF(RigidBall, m_ColliderRadius, m_LastSize)

private:
    float m_ColliderRadius = 0.4f;
    float m_LastSize = 0.12f;  // the ball's scale in the end
    Ref<SphereCollider> m_Collider;
};

}  // namespace game
