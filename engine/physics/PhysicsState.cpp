/*
 * Carries changes of the node tree into Bullet's world and results of a step back to the nodes.
 * Changed colliders and bodies wait in two lists until CatchUp works them off, colliders first,
 * since they may alter bodies. A collider either stands in the world as an object of its own or,
 * as a solid, becomes part of its body's shape. Step catches up, simulates, moves the nodes and
 * then reports contacts; Settle later places nodes between the last two steps. Bodies remember the
 * place physics gave their node, so that a move by others can be told from their own.
 */
#include "engine/physics/PhysicsState.h"

#include <algorithm>
#include <numeric>

#include "engine/physics/RigidBody.h"

namespace engine {

namespace {

// `change` is the index in the list, or -1 when not listed, so noting the same state twice adds
// one entry.
template <class T>
void NoteChange(std::vector<T*>& changed, T& state) {
    if (state.change >= 0) return;
    state.change = static_cast<int>(changed.size());
    changed.push_back(&state);
}

// The entry is nulled rather than erased, because erasing would shift the indices that the others
// hold.
template <class T>
void ForgetChange(std::vector<T*>& changed, T& state) {
    if (state.change >= 0) changed[state.change] = nullptr;
    state.change = -1;
}

/// A node's place without its scale. A mirrored node counts as mirrored along x.
struct Place {
    explicit Place(const Node& node) {
        const Mat4& world = node.WorldMatrix();
        Vec3 axes[3];
        for (int i = 0; i < 3; ++i) {
            axes[i] = Vec3(world[i]);
            scale[i] = glm::length(axes[i]);
        }
        // A flattened axis has no direction to build a rotation from, so the node's own rotation
        // is taken.
        if (scale.x == 0 || scale.y == 0 || scale.z == 0) {
            turn.setRotation(ToBullet(node.Rotation()));
            return;
        }
        // A negative determinant means mirrored. An unturned scale of (1, -2, 1) becomes (-1, 2,
        // 1) with a half turn about z, which is the same matrix. Without this the axes would be no
        // rotation, which Bullet needs.
        if (glm::dot(glm::cross(axes[0], axes[1]), axes[2]) < 0) scale.x = -scale.x;
        for (int i = 0; i < 3; ++i) axes[i] /= scale[i];
        // Bullet takes rows, so the axes end up as columns.
        turn.setValue(axes[0].x, axes[1].x, axes[2].x,  //
                      axes[0].y, axes[1].y, axes[2].y,  //
                      axes[0].z, axes[1].z, axes[2].z);
    }

    btMatrix3x3 turn;
    Vec3 scale{0};
};

}  // namespace

void Physics::State::Change(ColliderState& collider) {
    NoteChange(m_colliders, collider);
}

void Physics::State::Change(BodyState& body) {
    NoteChange(m_bodies, body);
}

void Physics::State::Remove(ColliderState& collider) {
    ForgetChange(m_colliders, collider);
    contacts.Wake(collider);
    contacts.Forget(collider);
    LeaveBody(collider);
    dynamics.Remove(collider.object);
    // If it comes back, it has to look for its body anew.
    collider.seekBody = true;
}

void Physics::State::Remove(BodyState& body) {
    ForgetChange(m_bodies, body);
    // LeaveBody takes the collider out of this very list, which is what ends the loop.
    while (!body.colliders.empty()) {  // they stand on their own now
        ColliderState& collider = *body.colliders.back();
        LeaveBody(collider);
        collider.seekBody = true;
        Change(collider);
    }
    dynamics.Remove(body.body);
    std::erase(bodies, &body);
}

void Physics::State::CatchUp() {
    for (ColliderState* collider : m_colliders) {
        if (!collider) continue;
        // Reset before the list is cleared: with a stale index, NoteChange would ignore the next
        // change.
        collider->change = -1;
        Refresh(*collider);
    }
    m_colliders.clear();
    InsertNew();
    for (BodyState* body : m_bodies) {  // colliders that joined one changed it
        if (!body) continue;
        body->change = -1;
        Refresh(*body);
    }
    m_bodies.clear();
}

/// In leaps: Bullet's search tree grows deep and slow from rows that come in their order.
void Physics::State::InsertNew() {
    const size_t count = m_new.size();
    // A leap without a common factor with the count visits each index once. For 10 entries it is
    // 10 * 5 / 8 + 1 = 7, giving 0, 7, 4, 1, 8, 5, 2, 9, 6, 3.
    size_t leap = count * 5 / 8 + 1;
    while (std::gcd(leap, count) > 1) ++leap;
    for (size_t i = 0, next = 0; i < count; ++i, next = (next + leap) % count) {
        dynamics.Insert(m_new[next]->object, GroupOf(*m_new[next]));
    }
    m_new.clear();
}

// Meant for colliders with an object of their own; solids of a body never get here.
Group Physics::State::GroupOf(const ColliderState& collider) {
    if (!collider.collider.m_trigger) return Still;
    return collider.body ? MovingTrigger : StillTrigger;
}

// The nearest running body wins, beginning at the collider's own node and going up through its
// parents.
void Physics::State::FindBody(ColliderState& collider) {
    collider.seekBody = false;
    BodyState* found = nullptr;
    if (!bodies.empty()) {
        for (Ref<Node> node = &collider.collider.Owner(); node && !found; node = node->Parent()) {
            const auto body = node->Get<RigidBody>();
            if (body && body->Running()) found = body->m_state.get();
        }
    }
    if (found == collider.body) return;
    LeaveBody(collider);
    dynamics.Remove(collider.object);
    collider.body = found;
    // The shape can depend on the body: a mesh collider is a hull when it moves freely and may be
    // a surface otherwise.
    collider.reshape = true;
    if (found) found->colliders.push_back(&collider);
}

void Physics::State::LeaveBody(ColliderState& collider) {
    BodyState* body = std::exchange(collider.body, nullptr);
    if (!body) return;
    std::erase(body->colliders, &collider);
    // Triggers aren't in `solids`, so their leaving doesn't touch the body's shape.
    if (std::erase(body->solids, &collider)) {
        body->reshape = true;
        // Bullet must not look at a shape that may be gone before the body has another one.
        Reshape(*body);
    }
}

void Physics::State::Refresh(ColliderState& state) {
    Collider& collider = state.collider;
    if (state.seekBody) FindBody(state);
    const Place place(collider.Owner());
    const bool resized = state.reshape || place.scale != state.scale;
    if (resized) {
        collider.Fit(state.shape, place.scale);
        state.scale = place.scale;
        state.reshape = false;
    }
    const Vec3 centre = collider.Centre();
    BodyState* body = state.body;
    if (!body || collider.m_trigger) {
        // A solid that turned into a trigger leaves the shape of the body and gets an object of
        // its own.
        if (body && std::erase(body->solids, &state)) Reshape(*body);
        Stand(state, btTransform(place.turn, ToBullet(collider.Owner().ToWorld(centre))));
        return;
    }
    btTransform offset;
    const Node& bodyNode = body->component.Owner();
    if (&bodyNode == &collider.Owner()) {
        // Worked out without a detour through world space, whose rounding could spoil the exact
        // identity that Reshape looks for.
        offset = btTransform(btQuaternion::getIdentity(), ToBullet(centre * place.scale));
    } else {
        const btTransform bodyPlace(Place(bodyNode).turn, ToBullet(bodyNode.Position()));
        offset = bodyPlace.inverse() *
                 btTransform(place.turn, ToBullet(collider.Owner().ToWorld(centre)));
    }
    const bool joins = std::ranges::find(body->solids, &state) == body->solids.end();
    if (joins) {
        dynamics.Remove(state.object);  // it was a trigger
        body->solids.push_back(&state);
    }
    // A collider that keeps its shape and its offset costs the body no new shape.
    if (joins || resized || !(offset == state.offset)) {
        state.offset = offset;
        body->reshape = true;
        Change(*body);
    }
}

/// The collider has an object of its own in the world.
void Physics::State::Stand(ColliderState& state, const btTransform& place) {
    btCollisionObject& object = state.object;
    const bool trigger = state.collider.m_trigger;
    // Bullet picks its collision algorithms by the shapes of a pair, so pairs made for the former
    // shape must go.
    if (object.getCollisionShape() != state.shape.get()) {
        object.setCollisionShape(state.shape.get());
        dynamics.ForgetPairs(object);
    }
    object.setWorldTransform(place);
    object.setRestitution(state.collider.m_bounciness);
    object.setFriction(state.collider.m_friction);
    // The group is given on insertion, so another group means taking the object out and queueing
    // it again below.
    if (object.getBroadphaseHandle() &&
        object.getBroadphaseHandle()->m_collisionFilterGroup != GroupOf(state)) {
        dynamics.Remove(object);
    }
    if (object.getBroadphaseHandle()) {
        // Triggers push nothing, so nobody has to be woken for them.
        if (!trigger) contacts.Wake(state);
        dynamics.Update(object);
    } else {
        object.setCollisionFlags(btCollisionObject::CF_STATIC_OBJECT |
                                 (trigger ? btCollisionObject::CF_NO_CONTACT_RESPONSE : 0));
        object.forceActivationState(ISLAND_SLEEPING);
        m_new.push_back(&state);
    }
}

void Physics::State::Refresh(BodyState& state) {
    btRigidBody& body = state.body;
    const Node& node = state.component.Owner();
    const Vec3 position = node.Position();
    const Quat rotation = node.Rotation();
    // Compared with what Show last read from the node, so movement by physics doesn't count. Any
    // other move is a jump: `last` is set as well, or Settle would slide the node over from its
    // old place.
    if (position != state.position || rotation != state.rotation || !body.isInWorld()) {
        const btTransform place(ToBullet(rotation), ToBullet(position));
        body.setWorldTransform(place);
        // The way from there would count as a kinematic body's speed.
        if (!body.isKinematicObject() || !body.isInWorld()) {
            body.setInterpolationWorldTransform(place);
        }
        state.last = place;
        state.position = position;
        state.rotation = rotation;
        body.activate();
    }
    if (state.reshape) Reshape(state);
    // Added after Reshape, so that the body enters the world with its shape and mass set.
    if (!body.isInWorld()) dynamics.Add(body);
}

void Physics::State::Reshape(BodyState& state) {
    static btEmptyShape nothing;
    state.reshape = false;
    const btCollisionShape* before = state.body.getCollisionShape();
    // The old compound lives until the end of this method. Otherwise the new one could get the
    // same address, and the comparison with `before` would miss the change.
    auto compound = std::move(state.compound);
    btCollisionShape* shape = &nothing;
    state.core = 0;
    // One solid without an offset needs no compound around it.
    if (state.solids.size() == 1 && state.solids[0]->offset == btTransform::getIdentity()) {
        shape = state.solids[0]->shape.get();
    } else if (!state.solids.empty()) {
        state.compound = std::make_unique<btCompoundShape>();
        for (const ColliderState* solid : state.solids) {
            state.compound->addChildShape(solid->offset, solid->shape.get());
        }
        shape = state.compound.get();
    }
    state.body.setCollisionShape(shape);
    if (shape != before) dynamics.ForgetPairs(state.body);
    if (!state.solids.empty()) {
        btVector3 low, high;
        shape->getAabb(btTransform::getIdentity(), low, high);
        const btVector3 size = high - low;
        // Half the smallest side of the bounding box: 2 by 0.5 by 4 gives 0.25.
        state.core = size[size.minAxis()] / 2;
        // A body has one bounciness and one friction, so those of the first solid stand for all.
        state.body.setRestitution(state.solids[0]->collider.m_bounciness);
        state.body.setFriction(state.solids[0]->collider.m_friction);
    }
    if (!state.body.isStaticOrKinematicObject()) {
        btVector3 inertia(0, 0, 0);
        // Without solids the inertia stays zero, which Bullet takes for a body that can't be
        // turned.
        if (!state.solids.empty()) shape->calculateLocalInertia(state.component.Mass(), inertia);
        state.body.setMassProps(state.component.Mass(), inertia);
        state.body.updateInertiaTensor();
    }
}

void Physics::State::Step(float seconds) {
    if (stepping) return;  // a contact hook asks for a step within the step
    // Set even without bodies, when the noted changes simply wait for the next query or step.
    stepped = true;
    if (bodies.empty()) return;
    stepping = true;
    CatchUp();
    // After CatchUp, so that bodies moved by others start from their new place.
    for (BodyState* body : bodies) body->last = body->body.getWorldTransform();
    // With 0 substeps Bullet makes one step of exactly this length instead of dividing the time
    // itself.
    dynamics.stepSimulation(seconds, 0);
    for (BodyState* body : bodies) {
        // Kinematic bodies follow their nodes, not the reverse. A body that has just fallen asleep
        // is shown once more at its final place, and skipped from then on.
        if (body->body.isKinematicObject() || (body->resting && !body->body.isActive())) continue;
        Show(*body, body->body.getWorldTransform());
        body->resting = !body->body.isActive();
    }
    // Hooks run once all nodes have moved, with `stepping` still set.
    contacts.Tell();
    stepping = false;
}

void Physics::State::Show(BodyState& state, const btTransform& place) {
    Node& node = state.component.Owner();
    state.showing = true;
    node.SetPosition(FromBullet(place.getOrigin()));
    node.SetRotation(FromBullet(place.getRotation()));
    // Read back instead of taken from `place`: rounding in the node could make them differ, and
    // Refresh would see a move that nobody made.
    state.position = node.Position();
    state.rotation = node.Rotation();
    state.showing = false;
}

void Physics::State::Settle() {
    // With a quarter of a step left over, nodes stand a quarter of the way from `last` to the
    // present place. The bodies themselves stay untouched, so simulation isn't affected.
    const float part = Time::FixedRest() / Time::FixedStep;
    for (BodyState* body : bodies) {
        // One that changed has been put somewhere else since.
        if (body->resting || body->body.isKinematicObject() || body->change >= 0) continue;
        const btTransform &from = body->last, &to = body->body.getWorldTransform();
        Show(*body, btTransform(from.getRotation().slerp(to.getRotation(), part),
                                from.getOrigin().lerp(to.getOrigin(), part)));
    }
}

void Physics::State::Stay() {
    // With both ends equal, Settle shows the bodies standing still.
    for (BodyState* body : bodies) body->last = body->body.getWorldTransform();
}

}  // namespace engine
