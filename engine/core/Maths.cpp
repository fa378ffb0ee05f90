#include "engine/core/Maths.h"

#include <cmath>

namespace engine {

Quat FromEuler(Vec3 degrees) {
    const Vec3 angle = glm::radians(degrees);
    return glm::angleAxis(angle.y, Vec3(0, 1, 0)) * glm::angleAxis(angle.x, Vec3(1, 0, 0)) *
           glm::angleAxis(angle.z, Vec3(0, 0, 1));
}

Vec3 ToEuler(Quat rotation) {
    const glm::mat3 m = glm::mat3_cast(rotation);
    const float sinX = glm::clamp(-m[2][1], -1.0f, 1.0f);
    Vec3 angle(std::asin(sinX), 0, 0);
    if (std::abs(sinX) < 0.99999f) {
        angle.y = std::atan2(m[2][0], m[2][2]);
        angle.z = std::atan2(m[0][1], m[1][1]);
    } else {  // looking straight up or down: y and z turn about the same axis
        angle.y = std::atan2(-m[0][2], m[0][0]);
    }
    angle = glm::degrees(angle);
    for (int i = 0; i < 3; ++i) {
        if (angle[i] < 0) angle[i] += 360;
        if (angle[i] >= 360) angle[i] = 0;  // a tiny negative angle rounds up to a whole turn
    }
    return angle;
}

Quat LookRotation(Vec3 forward, Vec3 up) {
    if (glm::length(forward) < 1e-6f) return {1, 0, 0, 0};
    const Vec3 z = glm::normalize(forward);
    Vec3 x = glm::cross(up, z);
    if (glm::length(x) < 1e-6f)
        x = glm::cross(std::abs(z.y) < 0.9f ? Vec3(0, 1, 0) : Vec3(0, 0, 1), z);
    x = glm::normalize(x);
    return glm::quat_cast(glm::mat3(x, glm::cross(z, x), z));
}

}  // namespace engine
