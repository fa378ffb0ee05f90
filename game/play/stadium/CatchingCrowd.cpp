/*
 * Stops a ball that hits this collider.
 */
#include "game/play/stadium/CatchingCrowd.h"

#include "engine/physics/Contact.h"
#include "engine/physics/RigidBody.h"

namespace game {

COMPONENT(CatchingCrowd)

void CatchingCrowd::OnCollisionEnter(const Contact& contact) {
    if (contact.other.Tag() != "Ball") return;
    const auto ball = contact.other.Get<RigidBody>();
    ball->SetVelocity(Vec3(0));
    ball->SetSpin(Vec3(0));
    // Without this the ball, though stopped, would start to fall again.
    ball->SetGravity(false);
}

}  // namespace game
