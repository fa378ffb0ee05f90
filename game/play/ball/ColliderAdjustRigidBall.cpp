/*
 * Adds to the common impact a collider of fixed radius and a tween that shrinks the ball. Impact
 * also stores the collider that ReverseBallSize later scales, so it has to come first.
 */
#include "game/play/ball/ColliderAdjustRigidBall.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(ColliderAdjustRigidBall)

void ColliderAdjustRigidBall::Impact(Vec3 force, Vec3 ballPos, BattingResult result,
                                     const Ref<Material>& ballMaterial) {
    Node& ball = CommonPartImpact(force, ballPos, result, ballMaterial);
    m_Collider = ball.Get<SphereCollider>();
    m_Collider->SetRadius(m_ColliderRadius);
    const float scale = ball.LocalScale().x;
    // The tween runs a factor, not the scale: from a scale of 0.3 to a last size of 0.12 it goes
    // from 1 to 0.4.
    Tween::Value(ball, 1, m_LastSize / scale,
                 Bind(this, [this, ball = Ref<Node>(&ball),
                             scale](float value) { ScaleBall(*ball, scale * value, value); }),
                 {.seconds = 2, .easing = Easing::Linear});
}

void ColliderAdjustRigidBall::ReverseBallSize() {
    const Ref<Node> ball = BallTransform();
    if (!ball) return;
    // Read once, before the tween: scaling the current values at each step would multiply the
    // shrinking.
    const float scale = ball->LocalScale().x, radius = m_Collider->Radius();
    Tween::Value(ball, 1, 0.35f,
                 Bind(this,
                      [this, ball, scale, radius](float value) {
                          ScaleBall(*ball, scale * value, value);
                          m_Collider->SetRadius(radius * value);
                      }),
                 {.seconds = 1, .easing = Easing::Linear});
}

}  // namespace game
