/*
 * Sends a ball back from a tilted fence by changing its horizontal velocity and keeping the
 * vertical one. Facing filters out other objects and supplies the axis for both ways of bouncing.
 */
#include "game/play/stadium/FenceBehaviour.h"

#include <cmath>

#include "engine/physics/Contact.h"
#include "engine/physics/RigidBody.h"

namespace game {

COMPONENT(FenceBehaviour)

bool FenceBehaviour::Facing(const Contact& contact, Vec2& axis) const {
    if (contact.other.Tag() != "Ball") return false;
    const Vec3 up = Owner().Up();
    axis = Vec2(up.x, up.z);
    const float length = glm::length(axis);
    if (length < 1e-3f) return false;  // an upright fence faces nowhere: physics bounces the ball
    // Both bounces need a unit axis: reflect would otherwise scale the speed, and the dot product
    // wouldn't be a cosine.
    axis /= length;
    return true;
}

void FenceBehaviour::CollideProto(const Contact& contact) {
    Vec2 axis;
    if (!Facing(contact, axis)) return;
    const Vec3 v = contact.velocity;
    // With axis (0, -1), ratio 0.5 and a flat velocity of (6, 20), the reflection is (6, -20) and
    // the result (3, -10).
    const Vec2 back = glm::reflect(Vec2(v.x, v.z), axis) * m_BounceRatio;
    contact.other.Get<RigidBody>()->SetVelocity({back.x, v.y, back.y});
}

void FenceBehaviour::Collide(const Contact& contact) {
    Vec2 axis;
    if (!Facing(contact, axis)) return;
    const Vec3 v = contact.velocity;
    const Vec2 flat(v.x, v.z);
    const float speed = glm::length(flat);
    if (speed <= 0) return;
    // Rounding can push the dot product just past 1, where acos gives NaN; hence the clamp.
    const float angle =
        std::acos(glm::clamp(glm::dot(axis, flat / speed), -1.0f, 1.0f)) * m_BounceRatio;
    const Vec2 turned(axis.x * std::cos(angle) - axis.y * std::sin(angle),
                      axis.x * std::sin(angle) + axis.y * std::cos(angle));
    const Vec2 back = turned * speed * m_BounceRatio;
    contact.other.Get<RigidBody>()->SetVelocity({back.x, v.y, back.y});
}

}  // namespace game
