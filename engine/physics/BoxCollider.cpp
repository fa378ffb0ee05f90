/*
 * Keeps a box's centre and size, and makes or refreshes its Bullet shape when the base class asks
 * for it.
 */
#include "engine/physics/BoxCollider.h"

#include <BulletCollision/CollisionShapes/btBoxShape.h>

#include "engine/core/ClassInfo.h"

namespace engine {

COMPONENT(BoxCollider)

void BoxCollider::SetCentre(Vec3 centre) {
    m_centre = centre;
    Reshape();
}

void BoxCollider::SetSize(Vec3 size) {
    m_size = size;
    Reshape();
}

void BoxCollider::Fit(std::unique_ptr<btCollisionShape>& shape, Vec3 scale) const {
    // Bullet takes half extents, and a mirrored node has a negative scale: size 2 at scale -3
    // gives 3, not -3.
    const Vec3 half = glm::abs(m_size * scale) * 0.5f;
    const btVector3 extents(half.x, half.y, half.z);
    if (shape) {  // in place: one that is tweened changes in each frame
        static_cast<btBoxShape&>(*shape) = btBoxShape(extents);
    } else {
        shape = std::make_unique<btBoxShape>(extents);
    }
}

}  // namespace engine
