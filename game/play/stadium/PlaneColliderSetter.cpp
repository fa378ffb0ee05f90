/*
 * Creates a plane node at a place in the world as the first collision plane of its particle
 * system, replacing that entry, and destroys it in OnDestroy.
 */
#include "game/play/stadium/PlaneColliderSetter.h"

#include "engine/effects/ParticleSystem.h"

namespace game {

COMPONENT(PlaneColliderSetter)

void PlaneColliderSetter::OnWake() {
    m_CollisionPlane = &World::Create("ParticleCollisionPlane");
    m_CollisionPlane->SetPosition(m_ColisionPosition);
    auto& planes = Get<ParticleSystem>()->planes;
    if (planes.empty()) planes.emplace_back();
    planes.front() = m_CollisionPlane;
}

void PlaneColliderSetter::OnDestroy() {
    if (m_CollisionPlane) World::Destroy(m_CollisionPlane);
}

}  // namespace game
