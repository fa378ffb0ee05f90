/*
 * Computes the box around a transformed box from its centre and half size.
 */
#include "engine/graphics/Bounds.h"

namespace engine {

Bounds Bounds::Moved(const Mat4& place) const {
    // Otherwise an empty box would become a point.
    if (Empty()) return *this;
    const Vec3 half = Size() * 0.5f;
    const Vec3 centre = place * Vec4(Centre(), 1);
    const Vec3 reach = glm::abs(Vec3(place[0])) * half.x + glm::abs(Vec3(place[1])) * half.y +
                       glm::abs(Vec3(place[2])) * half.z;
    return {centre - reach, centre + reach};
}

}  // namespace engine
