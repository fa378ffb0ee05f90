/*
 * Brings an item of a scroll view to the middle of its window. The view's onRelease calls
 * CentreNearest, which picks an item with Nearest and hands it to CentreOn; that starts a spring
 * on the view's node. DistanceOf serves both the choice and the way to go.
 */
#include "toolkit/CentreSnap.h"

#include "engine/core/ClassInfo.h"
#include "toolkit/Panel.h"
#include "toolkit/ScrollView.h"

namespace toolkit {

COMPONENT(CentreSnap)

void CentreSnap::OnWake() {
    m_view = Owner().GetAbove<ScrollView>();
    const Delegate centre(this, &CentreSnap::CentreNearest);
    if (m_view && !m_view->onRelease.Has(centre)) m_view->onRelease.Add(centre);
}

Vec2 CentreSnap::DistanceOf(const Node& item) const {
    const Node& moving = m_view->Owner();
    const Mat4 place = moving.LocalMatrix();
    const Vec4 middle = place * Vec4(m_view->GetPanel().Window().Centre(), 0, 1);
    const Vec4 at = place * item.MatrixBelow(moving)[3];
    Vec2 distance = Vec2(at - middle);
    distance[m_view->direction == ScrollDirection::Horizontal ? 1 : 0] = 0;
    return distance;
}

void CentreSnap::CentreOn(Node& item) {
    m_centred = &item;
    if (m_view) {
        const Vec3 distance(DistanceOf(item), 0);
        m_view->Stop();
        SpringTo::Start(m_view->Owner(), m_view->Owner().LocalPosition() - distance, speed);
    }
    onCentre(item);
}

/// `flick`: only items that come from the side from which the content moves.
Node* CentreSnap::Nearest(Vec2 flick) const {
    Node* nearest = nullptr;
    float least = 0;
    Owner().ForChildren([&](Node& child) {
        if (!child.Active()) return;
        const Vec2 distance = DistanceOf(child);
        // For a flick to the left, an item 100 to the right gives 100 * -500, which is negative,
        // and counts; one on the left or in the middle is passed over.
        if (flick != Vec2(0) && glm::dot(distance, flick) >= 0) return;
        if (nearest && glm::length(distance) >= least) return;
        nearest = &child;
        least = glm::length(distance);
    });
    return nearest;
}

void CentreSnap::CentreNearest() {
    if (!m_view) return;
    constexpr float SlowestFlick = 200;  // units a second
    constexpr float Middle = 1;          // units: an endless row may have turned once round
    Node* nearest = Nearest(Vec2(0));
    const Vec2 velocity = m_view->Velocity();
    // The flick counts only while the centred item is still the nearest: a drag that has already
    // reached another item isn't carried one further. With no item on that side, the nearest stays
    // chosen.
    if (nearest && nearest == m_centred.Get() && glm::length(velocity) > SlowestFlick &&
        glm::length(DistanceOf(*nearest)) > Middle) {
        if (Node* next = Nearest(velocity)) nearest = next;
    }
    if (nearest) CentreOn(*nearest);
}

}  // namespace toolkit
