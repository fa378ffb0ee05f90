/*
 * Computes a node's position from half the screen's size and the safe area, at the beginning and
 * whenever an anchor changes.
 */
#include "game/ui/widgets/UtilUIAnchor.h"

#include "game/app/Native.h"
#include "toolkit/UiRoot.h"

namespace game {

COMPONENT(UtilUIAnchor)

void UtilUIAnchor::SetVAnchor(VERTICAL anchor) {
    if (std::exchange(m_eVAnchor, anchor) != anchor) UpdateAnchor();
}

void UtilUIAnchor::SetHAnchor(HORIZOTAL anchor) {
    if (std::exchange(m_eHAnchor, anchor) != anchor) UpdateAnchor();
}

void UtilUIAnchor::UpdateAnchor() {
    const auto parent = Owner().Parent();
    const auto root = parent ? toolkit::UiRoot::Of(*parent) : nullptr;
    // Without a parent or a root above it, the node stays where it is.
    if (!root) return;
    // The middle anchors keep their 0. Only top and bottom respect the safe area: a half height of
    // 600 with 40 at the top gives y = 560.
    Vec3 place{0};
    if (m_eVAnchor == VERTICAL::TOP) place.y = root->HalfHeight() - Native::getSafeAreaTop();
    if (m_eVAnchor == VERTICAL::Bottom) place.y = Native::getSafeAreaBottom() - root->HalfHeight();
    if (m_eHAnchor == HORIZOTAL::LEFT) place.x = -root->HalfWidth();
    if (m_eHAnchor == HORIZOTAL::RIGHT) place.x = root->HalfWidth();
    Owner().SetLocalPosition(place);
}

}  // namespace game
