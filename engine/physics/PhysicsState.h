#pragma once

#include "engine/physics/Contacts.h"
#include "engine/physics/Dynamics.h"
#include "engine/physics/Physics.h"

namespace engine {

/// Keeps Bullet's world in step with the tree. Changes are noted down when they happen, and carried
/// out when someone asks or steps: what nobody looks for stays as it is.
struct Physics::State {
    void Change(ColliderState& collider);
    void Change(BodyState& body);
    void Remove(ColliderState& collider);
    void Remove(BodyState& body);
    void CatchUp();

    void Step(float seconds);
    void Settle();  // shows bodies between their last two places
    void Stay();    // a step was left out: bodies are where they are

    Dynamics dynamics;
    Contacts contacts{dynamics};
    std::vector<BodyState*> bodies;
    bool stepping = false;
    bool stepped = false;  // since the last Time::FixedStep passed

private:
    void Refresh(ColliderState& collider);
    void Refresh(BodyState& body);
    void InsertNew();
    static Group GroupOf(const ColliderState& collider);
    void FindBody(ColliderState& collider);
    void LeaveBody(ColliderState& collider);
    void Stand(ColliderState& collider, const btTransform& place);
    void Reshape(BodyState& body);
    static void Show(BodyState& body, const btTransform& place);

    std::vector<ColliderState*> m_colliders;  // those that changed; null when they are gone since
    std::vector<BodyState*> m_bodies;
    std::vector<ColliderState*> m_new;  // to stand on their own, while the lists are worked off
};

}  // namespace engine
