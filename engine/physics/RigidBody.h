#pragma once

#include <memory>

#include "engine/core/Component.h"
#include "engine/core/Fields.h"

namespace engine {

struct BodyState;

enum class Push { Force, Acceleration };  // an acceleration moves heavy things like light ones

/// Lets physics move its node, together with the colliders on it and below. Speeds are world units
/// a second. However fast it is, it passes through no collider.
///
/// Placing the node by hand moves the body there; it keeps its velocity. So do nodes that come back
/// from a pool.
class RigidBody : public Component {
public:
    RigidBody();
    ~RigidBody() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnMoved() override;

    Vec3 Velocity() const;
    /// Within a contact hook it replaces what the bounce would give.
    void SetVelocity(Vec3 velocity);
    void SetSpin(Vec3 spin);

    /// A kinematic body goes where its node is put, and nothing stops it.
    bool Kinematic() const { return m_kinematic; }
    void SetKinematic(bool kinematic);
    bool Gravity() const { return m_gravity; }
    void SetGravity(bool gravity);
    float Mass() const { return m_mass; }
    /// The share of its speed that it loses in a second, roughly: after t seconds exp(-drag * t) is
    /// left.
    float Drag() const { return m_drag; }

    // Pushes act during the next physics step.

    void AddForce(Vec3 force, Push kind = Push::Force);
    void AddTorque(Vec3 torque, Push kind = Push::Force);
    /// Away from the point, weaker with the distance and 0 from `radius` on. `lift` puts the point
    /// that much lower, so that things fly up.
    void AddExplosion(float force, Vec3 point, float radius, float lift = 0);

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("kinematic, gravity, mass, drag, spinDrag", m_kinematic, m_gravity, m_mass,
                      m_drag, m_spinDrag);
    }

private:
    friend class Physics;

    void Apply();

    bool m_kinematic = false;
    bool m_gravity = true;
    float m_mass = 1;
    float m_drag = 0;
    float m_spinDrag = 0.05f;
    std::unique_ptr<BodyState> m_state;
};

}  // namespace engine
