/*
 * Launches a ball from the owner's position at the press of a debug button, after initialising the
 * RigidBall itself at the start.
 */
#include "game/play/ball/RigidBallSimulator.h"

#include <cmath>

#include "engine/debug/DebugGui.h"
#include "game/play/ball/RigidBall.h"

namespace game {

COMPONENT(RigidBallSimulator)

void RigidBallSimulator::OnBegin() {
    m_RigidBall->Init();
}

void RigidBallSimulator::OnDebugGui() {
    if (DebugGui::Button({190, 800, 100, 50}, "Impact!")) Impact();
}

void RigidBallSimulator::Impact() {
    const float theta = glm::radians(m_Theta), phi = glm::radians(m_Phi);
    // A unit vector. With 35 and 90 degrees and power 45 the velocity is about (0, 25.8, 36.9).
    const Vec3 direction(std::cos(theta) * std::cos(phi), std::sin(phi),
                         std::sin(theta) * std::cos(phi));
    m_RigidBall->Impact(m_Power * direction, Owner().Position(), m_Result, m_BallMaterial);
}

}  // namespace game
