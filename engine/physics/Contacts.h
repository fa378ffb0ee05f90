#pragma once

#include <cstdint>
#include <vector>

#include "engine/physics/Dynamics.h"

namespace engine {

class Component;
struct Contact;

/// Who touches whom. After each step it tells both sides what has changed.
class Contacts {
public:
    explicit Contacts(Dynamics& dynamics) : m_dynamics(dynamics) {}

    /// Calls the contact hooks. They may disable, destroy and move everything, except step again.
    void Tell();
    /// The collider stands somewhere else, or nowhere: bodies that lie on it wake up.
    void Wake(const ColliderState& collider);
    /// The collider is gone: nobody hears of its contacts any more.
    void Forget(const ColliderState& collider);

private:
    struct Pair {
        uint64_t key;      // from the colliders' ids
        ColliderState* a;  // the older one; null once either is gone
        ColliderState* b;
        Vec3 velocity{0};  // of b against a
        bool trigger = false;
        bool felt = false;   // they bounced, or overlap
        bool known = false;  // in the step before or after, too
        int firstPoint = 0, pointCount = 0;
    };
    using Hook = void (Component::*)(const Contact&);

    void CollectCollisions();
    void CollectTriggers();
    void CollectOverlaps(ColliderState& trigger, const btCollisionObject& other);
    Pair& Add(ColliderState& a, ColliderState& b);
    void Compare();
    void Tell(const Pair& pair, Hook collision, Hook trigger);

    Dynamics& m_dynamics;
    std::vector<Pair> m_pairs, m_before;  // by key; m_before: of the step before
    std::vector<Vec3> m_points;
};

}  // namespace engine
