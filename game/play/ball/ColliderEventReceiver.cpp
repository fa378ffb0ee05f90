/*
 * Passes collisions and triggers on to the callbacks that were set, and drops events without one.
 */
#include "game/play/ball/ColliderEventReceiver.h"

#include "engine/physics/Contact.h"

namespace game {

COMPONENT(ColliderEventReceiver)

void ColliderEventReceiver::OnCollisionEnter(const Contact& contact) {
    for (const Vec3 point : contact.points) {
        if (m_OnEnterCallback) m_OnEnterCallback(contact.other, point);
    }
}

void ColliderEventReceiver::OnTriggerEnter(const Contact& contact) {
    // Uses the other object's own position in place of a point of contact.
    if (m_OnEnterCallback) m_OnEnterCallback(contact.other, contact.other.Position());
}

}  // namespace game
