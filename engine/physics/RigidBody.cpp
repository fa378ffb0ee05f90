/*
 * Passes a body's settings, speeds and pushes to the Bullet body in m_state. Enabling registers
 * that state with the physics service and disabling takes it out. Mode, mass, gravity and damping
 * all go through Apply, while speeds and pushes act on the Bullet body directly and wake it, since
 * Bullet lets resting bodies sleep.
 */
#include "engine/physics/RigidBody.h"

#include "engine/core/ClassInfo.h"
#include "engine/physics/PhysicsState.h"

namespace engine {

COMPONENT(RigidBody)

namespace {

/// Bullet takes the share that is lost in a second.
float Damping(float drag) {
    // Bullet keeps (1 - damping)^t of a speed after t seconds, so this leaves exp(-drag * t): a
    // drag of 0.05 gives about 0.049. A negative drag counts as 0.
    return 1 - std::exp(-std::max(drag, 0.0f));
}

}  // namespace

RigidBody::RigidBody() : m_state(std::make_unique<BodyState>(*this)) {}
RigidBody::~RigidBody() = default;

void RigidBody::OnEnable() {
    Physics::State& physics = *World::Get<Physics>().m_state;
    Apply();
    physics.bodies.push_back(m_state.get());
    // Needed besides Apply, which reports a change only for a body that is already in the world.
    physics.Change(*m_state);
    for (const auto& collider : Owner().GetAllBelow<Collider>()) collider->OnReplanted();
}

void RigidBody::OnDisable() {
    World::Get<Physics>().m_state->Remove(*m_state);
}

void RigidBody::OnMoved() {
    if (Running() && !m_state->showing) World::Get<Physics>().m_state->Change(*m_state);
}

/// Hands all settings over. Bullet wants a body outside its world for that.
void RigidBody::Apply() {
    btRigidBody& body = m_state->body;
    const bool inWorld = body.isInWorld();
    Dynamics* dynamics = inWorld ? &World::Get<Physics>().m_state->dynamics : nullptr;
    if (dynamics) dynamics->Remove(body);
    const int others = body.getCollisionFlags() & ~(btCollisionObject::CF_STATIC_OBJECT |
                                                    btCollisionObject::CF_KINEMATIC_OBJECT);
    if (m_kinematic) {
        // Bullet marks a body without mass as static, so the flags must be set after this call.
        body.setMassProps(0, {0, 0, 0});
        body.setCollisionFlags(others | btCollisionObject::CF_KINEMATIC_OBJECT);
        body.forceActivationState(DISABLE_DEACTIVATION);
    } else {
        if (body.isKinematicObject()) {  // its speed was only how it was carried
            body.setLinearVelocity({0, 0, 0});
            body.setAngularVelocity({0, 0, 0});
        }
        body.setCollisionFlags(others);
        // Bullet takes a mass of 0 for a static body, hence the floor.
        body.setMassProps(std::max(m_mass, 1e-3f), {0, 0, 0});
        // Forced, because Bullet's plain setter doesn't leave DISABLE_DEACTIVATION.
        body.forceActivationState(ACTIVE_TAG);
    }
    // Bullet turns this into a force with the mass it has now, so the mass must be set before.
    body.setGravity(m_gravity ? ToBullet(Physics::Gravity) : btVector3(0, 0, 0));
    body.setDamping(Damping(m_drag), Damping(m_spinDrag));
    m_state->resting = false;
    m_state->reshape = true;  // for its inertia
    if (dynamics) {
        dynamics->Add(body);
        World::Get<Physics>().m_state->Change(*m_state);
    }
}

Vec3 RigidBody::Velocity() const {
    return FromBullet(m_state->body.getLinearVelocity());
}

void RigidBody::SetVelocity(Vec3 velocity) {
    m_state->body.setLinearVelocity(ToBullet(velocity));
    m_state->body.activate();
}

void RigidBody::SetSpin(Vec3 spin) {
    m_state->body.setAngularVelocity(ToBullet(spin));
    m_state->body.activate();
}

void RigidBody::SetKinematic(bool kinematic) {
    if (m_kinematic == kinematic) return;
    m_kinematic = kinematic;
    Apply();
    for (ColliderState* collider : m_state->colliders) {
        collider->reshape = true;  // a mesh may have to become convex
        World::Get<Physics>().m_state->Change(*collider);
    }
}

void RigidBody::SetGravity(bool gravity) {
    m_gravity = gravity;
    Apply();
}

void RigidBody::AddForce(Vec3 force, Push kind) {
    m_state->body.activate();
    m_state->body.applyCentralForce(ToBullet(kind == Push::Acceleration ? force * m_mass : force));
}

void RigidBody::AddTorque(Vec3 torque, Push kind) {
    btRigidBody& body = m_state->body;
    body.activate();
    if (kind == Push::Acceleration) {
        World::Get<Physics>().m_state->CatchUp();  // the inertia comes from the colliders
        body.applyTorque(body.getInvInertiaTensorWorld().inverse() * ToBullet(torque));
    } else {
        body.applyTorque(ToBullet(torque));
    }
}

void RigidBody::AddExplosion(float force, Vec3 point, float radius, float lift) {
    const Vec3 away = Owner().Position() - point;
    const float distance = glm::length(away);
    if (distance >= radius) return;
    const Vec3 direction = away + Vec3(0, lift, 0);
    const float length = glm::length(direction);
    const Vec3 up(0, 1, 0);
    // The strength falls with the true distance, and lift only turns the direction: force 100 and
    // radius 10 give 60 at distance 4. With no direction at all, the push goes up.
    AddForce((length > 0 ? direction / length : up) * force * (1 - distance / radius));
}

}  // namespace engine
