#pragma once

#include <span>

#include "engine/core/Maths.h"

namespace engine {

class Collider;
class Node;

/// What two colliders that meet are told of each other. Good for the length of the call.
struct Contact {
    Node& other;         // the node of the other collider
    Collider& collider;  // the other one
    /// How fast the other one came, in units a second, before they bounced off each other.
    Vec3 velocity{0};
    /// Where they touch, in the world. None for triggers, and when the contact ends.
    std::span<const Vec3> points;
};

}  // namespace engine
