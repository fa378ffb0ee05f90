#pragma once

#include <limits>

#include "engine/core/Maths.h"

namespace engine {

/// The smallest box along the axes that holds some points.
struct Bounds {
    Vec3 low{std::numeric_limits<float>::max()};
    Vec3 high{std::numeric_limits<float>::lowest()};

    bool Empty() const { return low.x > high.x; }
    Vec3 Centre() const { return (low + high) * 0.5f; }
    Vec3 Size() const { return Empty() ? Vec3(0) : high - low; }

    void Add(Vec3 point) {
        low = glm::min(low, point);
        high = glm::max(high, point);
    }
    void Add(const Bounds& other) {
        low = glm::min(low, other.low);
        high = glm::max(high, other.high);
    }
    /// The box around this one after it was moved, turned and scaled.
    Bounds Moved(const Mat4& place) const;
};

}  // namespace engine
