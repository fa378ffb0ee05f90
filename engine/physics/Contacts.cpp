/*
 * Builds the list of touching pairs after each step, compares it with the list of the step before,
 * and calls the enter, stay and exit hooks from the difference. Solid contacts come from Bullet's
 * manifolds, trigger contacts from broadphase pairs and from the triggers that fast bodies passed.
 * Both lists are sorted by a key made of the two collider ids, which is how a pair is found again.
 * Hooks may remove colliders while the lists are walked, so Forget empties pairs and never erases
 * them.
 */
#include "engine/physics/Contacts.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Contact.h"
#include "engine/physics/RigidBody.h"

namespace engine {

namespace {

/// The collider to which a contact point of an object belongs.
ColliderState* ColliderAt(const btCollisionObject& object, int index) {
    // The user pointer of an object without a body is its ColliderState. With a body, the
    // contact's index picks the child of the compound, clamped into the list; without a compound
    // the index says nothing about colliders, and the first solid is taken.
    const BodyState* body = BodyOf(object);
    if (!body) return static_cast<ColliderState*>(object.getUserPointer());
    if (body->solids.empty()) return nullptr;
    return body->solids[body->compound ? std::clamp(index, 0, int(body->solids.size()) - 1) : 0];
}

// Dynamics stores this before the solver runs; afterwards the bounce would already be in the
// velocity.
Vec3 VelocityBefore(const btCollisionObject& object) {
    const BodyState* body = BodyOf(object);
    return body ? FromBullet(body->before) : Vec3(0);
}

// A collider without a body counts as asleep, so a body that sleeps on still ground gets no more
// stay calls.
bool Asleep(const ColliderState& collider) {
    return !collider.body || !collider.body->body.isActive();
}

}  // namespace

Contacts::Pair& Contacts::Add(ColliderState& a, ColliderState& b) {
    // The lower id goes into the upper half, so both orders give one key: ids 7 and 3 make 3 << 32
    // | 7 either way. This needs ids that fit into 32 bits. The reference returned is good only
    // until the next Add, which may move the list.
    const auto idA = static_cast<uint64_t>(a.collider.Id());
    const auto idB = static_cast<uint64_t>(b.collider.Id());
    if (idA < idB) {
        m_pairs.push_back({idA << 32 | idB, &a, &b});
    } else {
        m_pairs.push_back({idB << 32 | idA, &b, &a});
    }
    return m_pairs.back();
}

void Contacts::CollectCollisions() {
    btDispatcher& dispatcher = *m_dynamics.getDispatcher();
    for (int i = 0; i < dispatcher.getNumManifolds(); ++i) {
        const btPersistentManifold& manifold = *dispatcher.getManifoldByIndexInternal(i);
        // A manifold lives as long as two bounding boxes are near each other, even with no point
        // in it.
        if (manifold.getNumContacts() == 0) continue;
        const btCollisionObject &a = *manifold.getBody0(), &b = *manifold.getBody1();
        ColliderState* colliderA = ColliderAt(a, manifold.getContactPoint(0).m_index0);
        ColliderState* colliderB = ColliderAt(b, manifold.getContactPoint(0).m_index1);
        if (!colliderA || !colliderB) continue;
        Pair& pair = Add(*colliderA, *colliderB);
        pair.velocity = VelocityBefore(b) - VelocityBefore(a);
        // Add may have swapped the two, and the velocity must be that of pair.b against pair.a.
        if (pair.a != colliderA) pair.velocity = -pair.velocity;
        pair.firstPoint = static_cast<int>(m_points.size());
        pair.pointCount = manifold.getNumContacts();
        for (int p = 0; p < pair.pointCount; ++p) {
            const btManifoldPoint& point = manifold.getContactPoint(p);
            // Bullet also keeps points that are still a little apart. Those alone don't start a
            // contact, but Compare lets them carry on a known one, so a tiny gap doesn't cause an
            // exit and a new enter.
            pair.felt |= point.getDistance() <= 0 || point.getAppliedImpulse() > 0;
            m_points.push_back(FromBullet(point.getPositionWorldOnB()));
        }
    }
}

void Contacts::CollectOverlaps(ColliderState& trigger, const btCollisionObject& other) {
    auto collect = [&](ColliderState& collider, const btTransform& place) {
        // A trigger doesn't notice the solids of its own body. The first test matters: without it,
        // two colliders that have no body would count as belonging together.
        if (trigger.body && trigger.body == collider.body) return;
        if (!m_dynamics.Overlap(*trigger.shape, trigger.object.getWorldTransform(), *collider.shape,
                                place)) {
            return;
        }
        Pair& pair = Add(trigger, collider);
        pair.trigger = pair.felt = true;
    };
    if (const BodyState* body = BodyOf(other)) {
        for (ColliderState* solid : body->solids) {
            // The offset places a solid within its body, so this product is its place in the
            // world.
            collect(*solid, other.getWorldTransform() * solid->offset);
        }
    } else {
        collect(*static_cast<ColliderState*>(other.getUserPointer()), other.getWorldTransform());
    }
}

void Contacts::CollectTriggers() {
    // The near callback makes no manifolds for triggers, but their pairs are still in the
    // broadphase's cache. Those only say that the boxes overlap; CollectOverlaps tests the shapes.
    const auto& near = m_dynamics.getPairCache()->getOverlappingPairArray();
    for (int i = 0; i < near.size(); ++i) {
        const btBroadphaseProxy &a = *near[i].m_pProxy0, &b = *near[i].m_pProxy1;
        if (!((a.m_collisionFilterGroup | b.m_collisionFilterGroup) & Triggers)) continue;
        const bool first = a.m_collisionFilterGroup & Triggers;
        const auto* trigger = static_cast<btCollisionObject*>((first ? a : b).m_clientObject);
        const auto* other = static_cast<btCollisionObject*>((first ? b : a).m_clientObject);
        CollectOverlaps(*static_cast<ColliderState*>(trigger->getUserPointer()), *other);
    }
    for (const auto& passed : m_dynamics.PassedTriggers()) {
        // A body that flew through a trigger within the step may not overlap it at the end. It is
        // entered all the same, on behalf of its first solid, and left in the next step unless it
        // is found there again.
        if (passed.body->solids.empty()) continue;
        Pair& pair = Add(*passed.trigger, *passed.body->solids.front());
        pair.trigger = pair.felt = true;
    }
}

/// Finds out which contacts are new and which have ended.
void Contacts::Compare() {
    // One pair can be collected several times, for example as overlapping and as passed, but must
    // be told once.
    std::ranges::sort(m_pairs, {}, &Pair::key);
    const auto repeated = std::ranges::unique(m_pairs, {}, &Pair::key);
    m_pairs.erase(repeated.begin(), repeated.end());
    auto before = m_before.begin();
    // Both lists are in order of key, so one walk is enough. With 3, 5, 9 before and 5, 9 now, the
    // 3 is stepped over, stays unknown and gets its exit.
    for (Pair& pair : m_pairs) {
        while (before != m_before.end() && before->key < pair.key) ++before;
        if (before != m_before.end() && before->key == pair.key) {
            // A pair that was forgotten since has a null here, so the same two colliders meeting
            // again count as new.
            pair.known = before->a;
            before->known = true;
        }
    }
    // Near each other, but not touching yet
    std::erase_if(m_pairs, [](const Pair& pair) { return !pair.felt && !pair.known; });
}

void Contacts::Tell() {
    std::swap(m_pairs, m_before);
    for (Pair& pair : m_before) {
        // From here on this flag means that the pair was found again. The points of the last step
        // are about to be cleared, so their count must go too.
        pair.known = false;
        pair.velocity = Vec3(0);
        pair.pointCount = 0;
    }
    m_pairs.clear();
    m_points.clear();
    CollectCollisions();
    CollectTriggers();
    Compare();
    // Forget leaves the lists as long as they are.
    for (const Pair& pair : m_before) {
        if (!pair.known) Tell(pair, &Component::OnCollisionExit, &Component::OnTriggerExit);
    }
    for (const Pair& pair : m_pairs) {
        if (!pair.known) {
            Tell(pair, &Component::OnCollisionEnter, &Component::OnTriggerEnter);
        } else if (pair.a && !(Asleep(*pair.a) && Asleep(*pair.b))) {
            // An earlier hook may have emptied the pair, and Asleep needs both colliders. The
            // other calls leave this test to Tell.
            Tell(pair, &Component::OnCollisionStay, &Component::OnTriggerStay);
        }
    }
}

void Contacts::Tell(const Pair& pair, Hook collision, Hook trigger) {
    if (!pair.a) return;
    const std::span<const Vec3> points(m_points.data() + pair.firstPoint,
                                       static_cast<size_t>(pair.pointCount));
    Collider &a = pair.a->collider, &b = pair.b->collider;
    // All is read from the pair before the first hook runs, since that hook can lead to Forget,
    // which sets both pointers to null.
    Node* bodyA = pair.a->body ? &pair.a->body->component.Owner() : nullptr;
    Node* bodyB = pair.b->body ? &pair.b->body->component.Owner() : nullptr;
    const Hook hook = pair.trigger ? trigger : collision;
    auto tell = [hook](Node& node, Node* body, const Contact& contact) {
        // A body's node hears of the contacts of its colliders below it, but not twice if it holds
        // the collider itself. Whether a node is active is asked just before each call, as a hook
        // may have changed it.
        if (node.ActiveInTree()) node.Tell(hook, contact);
        if (body && body != &node && body->ActiveInTree()) body->Tell(hook, contact);
    };
    const Vec3 velocity = pair.velocity;
    // Each side hears how the other came: if b falls onto a resting a with (0, -5, 0), a is told
    // that and b is told (0, 5, 0).
    tell(a.Owner(), bodyA, {b.Owner(), b, velocity, points});
    tell(b.Owner(), bodyB, {a.Owner(), a, -velocity, points});
}

void Contacts::Wake(const ColliderState& collider) {
    for (const Pair& pair : m_pairs) {
        // Compares with the pointers that Forget clears, so for a collider that goes away this has
        // to run first.
        if (pair.a != &collider && pair.b != &collider) continue;
        const ColliderState& other = pair.a == &collider ? *pair.b : *pair.a;
        if (other.body) other.body->body.activate();
    }
}

void Contacts::Forget(const ColliderState& collider) {
    for (auto* pairs : {&m_pairs, &m_before}) {
        for (Pair& pair : *pairs) {
            // Both become null together, which is why testing a alone is enough elsewhere.
            if (pair.a == &collider || pair.b == &collider) pair.a = pair.b = nullptr;
        }
    }
}

}  // namespace engine
