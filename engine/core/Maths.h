#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

namespace engine {

// y points up, z away from the viewer, x to the right: a left-handed space.
using Vec2 = glm::vec2;
using Vec3 = glm::vec3;
using Vec4 = glm::vec4;
using Quat = glm::quat;
using Mat4 = glm::mat4;

struct Colour {
    float r = 1, g = 1, b = 1, a = 1;

    bool operator==(const Colour&) const = default;
    Colour WithAlpha(float alpha) const { return {r, g, b, alpha}; }

    static const Colour White, Black, Grey, Yellow, Clear;
};
inline constexpr Colour Colour::White{1, 1, 1, 1};
inline constexpr Colour Colour::Black{0, 0, 0, 1};
inline constexpr Colour Colour::Grey{0.5f, 0.5f, 0.5f, 1};
inline constexpr Colour Colour::Yellow{1, 0.92f, 0.016f, 1};
inline constexpr Colour Colour::Clear{0, 0, 0, 0};

struct Ray {
    Vec3 origin{0};
    Vec3 direction{0, 0, 1};  // of length 1

    Vec3 At(float distance) const { return origin + direction * distance; }
};

/// Degrees about x, y and z. Applied z first, then x, then y.
Quat FromEuler(Vec3 degrees);
Vec3 ToEuler(Quat rotation);  // each angle from 0 up to 360

/// Turns z towards the direction, with y as near to `up` as that allows.
Quat LookRotation(Vec3 forward, Vec3 up = {0, 1, 0});

}  // namespace engine
