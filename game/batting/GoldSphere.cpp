/*
 * Moves a node along x by the sine of the time, at most 1 to either side of its start.
 */
#include "game/batting/GoldSphere.h"

#include <cmath>

#include "game/app/Debug.h"

namespace game {

COMPONENT(GoldSphere)

void GoldSphere::OnFrame() {
    const auto sway = static_cast<float>(std::sin(Time::Now()));
    Owner().SetLocalPosition({m_Origin.x + sway, m_Origin.y, m_Origin.z});
}

void GoldSphere::OnMouseDown() {
    Debug::Log("OnMouseDown()");
}

}  // namespace game
