/*
 * Passes what happens to a collider on to the physics state, mostly as flags on its ColliderState
 * followed by Change. The state is made at the first OnEnable.
 */
#include "engine/physics/Collider.h"

#include "engine/physics/PhysicsState.h"
#include "engine/physics/RigidBody.h"

namespace engine {

Collider::Collider() = default;
Collider::~Collider() = default;

void Collider::OnEnable() {
    if (!m_state) m_state = std::make_unique<ColliderState>(*this);
    m_state->reshape = true;  // its fields may have been set since
    World::Get<Physics>().m_state->Change(*m_state);
}

void Collider::OnDisable() {
    World::Get<Physics>().m_state->Remove(*m_state);
}

void Collider::OnMoved() {
    if (Running()) World::Get<Physics>().m_state->Change(*m_state);
}

void Collider::OnReplanted() {
    if (!Running()) return;
    // Under another parent the nearest RigidBody may be a different one, or none.
    m_state->seekBody = true;
    World::Get<Physics>().m_state->Change(*m_state);
}

bool Collider::MovesFreely() const {
    return m_state->body && !m_state->body->component.Kinematic();
}

void Collider::Reshape() {
    // Nothing is lost by leaving here: OnEnable asks for a new shape anyway.
    if (!Running()) return;
    m_state->reshape = true;
    World::Get<Physics>().m_state->Change(*m_state);
}

void Collider::SetTrigger(bool trigger) {
    m_trigger = trigger;
    Reshape();
}

void Collider::SetBounciness(float bounciness) {
    m_bounciness = bounciness;
    Reshape();
}

}  // namespace engine
