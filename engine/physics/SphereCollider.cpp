/*
 * Keeps the Bullet sphere in step with the collider's centre, its radius and the scale it is
 * given.
 */
#include "engine/physics/SphereCollider.h"

#include <BulletCollision/CollisionShapes/btSphereShape.h>

#include "engine/core/ClassInfo.h"

namespace engine {

COMPONENT(SphereCollider)

void SphereCollider::SetCentre(Vec3 centre) {
    m_centre = centre;
    Reshape();
}

void SphereCollider::SetRadius(float radius) {
    m_radius = radius;
    Reshape();
}

void SphereCollider::Fit(std::unique_ptr<btCollisionShape>& shape, Vec3 scale) const {
    const Vec3 size = glm::abs(m_radius * scale);
    // A mirrored axis counts by its size: radius 0.5 at scale (1, -4, 2) gives 2.
    const float radius = std::max({size.x, size.y, size.z});
    if (shape) {
        static_cast<btSphereShape&>(*shape).setUnscaledRadius(radius);
    } else {
        shape = std::make_unique<btSphereShape>(radius);
    }
}

}  // namespace engine
