#pragma once

#include <memory>

#include "engine/core/Component.h"
#include "engine/core/Fields.h"

class btCollisionShape;

namespace engine {

class RigidBody;
struct ColliderState;

/// A shape that rays find, bodies bounce off and triggers notice. It moves with the nearest
/// RigidBody on its node or above; without one it stands still, and costs nothing until its node is
/// moved. It follows the scale of its node.
class Collider : public Component {
public:
    Collider();
    ~Collider() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnMoved() override;
    void OnReplanted() override;

    /// Bodies pass through a trigger. It and they are told, whether the bodies are kinematic or
    /// not. Touch boxes of widgets are triggers.
    void SetTrigger(bool trigger);

    /// 0: what hits it stays. 1: it leaves as fast as it came. The bouncier of two colliders
    /// counts.
    void SetBounciness(float bounciness);

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("trigger, bounciness, friction", m_trigger, m_bounciness, m_friction);
    }

protected:
    /// Makes the shape, or changes the one that it is given. A new one may be of another kind.
    virtual void Fit(std::unique_ptr<btCollisionShape>& shape, Vec3 scale) const = 0;
    virtual Vec3 Centre() const { return Vec3(0); }
    bool MovesFreely() const;  // with a body that isn't kinematic
    void Reshape();            // after a change of what Fit and Centre tell

private:
    friend class Physics;
    friend struct ColliderState;

    bool m_trigger = false;
    float m_bounciness = 0;
    float m_friction = 0.5f;
    std::unique_ptr<ColliderState> m_state;  // made when it is first enabled
};

}  // namespace engine
