/*
 * Puts a copy of the mascot's model under a tilted axis node and turns it towards points on the
 * map. Init must run first: until the model exists, turning and showing do nothing.
 */
#include "game/matchup/map/MatchupMapTobboController.h"

#include "engine/core/SceneFile.h"

namespace game {

COMPONENT(MatchupMapTobboController)

void MatchupMapTobboController::Init() {
    const Ref<Node> original = Template::Load("Models/MatchUp/tobbo_baseball");
    m_BearModel = &World::Copy(original, m_BearParent ? m_Axis.Get() : nullptr);
    m_BearModel->SetName(original->Name());
    m_BearModel->SetLocalPosition(Vec3(0));
    InitRotation();
    // He stays hidden until Show is called.
    Hide();
}

void MatchupMapTobboController::InitRotation() {
    m_Axis->SetLocalEuler(m_AxisRotation);
    if (m_BearModel) m_BearModel->SetLocalRotation(FromEuler(Vec3(0)));
}

/// He turns while he stands straight, and is tilted with the axis afterwards.
void MatchupMapTobboController::LookAt(Vec3 target) {
    if (!m_BearModel) return;
    // With the -60 degree tilt still on the axis, Up() would lean and spoil his heading.
    m_Axis->SetLocalEuler(Vec3(0));
    m_BearModel->LookAt(target, m_BearModel->Up());
    m_Axis->SetLocalEuler(m_AxisRotation);
}

}  // namespace game
