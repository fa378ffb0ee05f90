/*
 * Places the active children of a row at equal steps and shifts them by whole rounds to stay about
 * the middle of the window. Both sorts end in Place, which finds the view, lifts its limit and
 * calls CarryRound; OnLate then repeats that last step. Until Place has found a view, CarryRound
 * moves nothing.
 */
#include "toolkit/EndlessRow.h"

#include <algorithm>
#include <cmath>

#include "engine/core/ClassInfo.h"
#include "toolkit/Panel.h"
#include "toolkit/ScrollView.h"

namespace toolkit {

COMPONENT(EndlessRow)

void EndlessRow::OnBegin() {
    if (!m_view) SortByPosition();  // nobody has sorted it yet
}

void EndlessRow::OnLate() {
    CarryRound();
}

int EndlessRow::Axis() const {
    return m_view && m_view->direction == ScrollDirection::Vertical ? 1 : 0;
}

std::vector<Node*> EndlessRow::Items() const {
    std::vector<Node*> items;
    Owner().ForChildren([&](Node& child) {
        if (child.Active()) items.push_back(&child);
    });
    return items;
}

void EndlessRow::SortByName() {
    auto items = Items();
    // Stable, so items with the same name keep the order of the children.
    std::ranges::stable_sort(items, {}, &Node::Name);
    Place(items);
}

void EndlessRow::SortByPosition() {
    auto items = Items();
    const int axis = Axis();
    const float way = axis == 0 ? 1.0f : -1.0f;  // the first one is on the left, or at the top
    std::ranges::stable_sort(items, {},
                             [&](const Node* item) { return item->LocalPosition()[axis] * way; });
    Place(items);
}

void EndlessRow::Place(const std::vector<Node*>& items) {
    if (!m_view) m_view = Owner().GetAbove<ScrollView>();
    if (m_view) m_view->limited = false;
    const int axis = Axis();
    float at = 0;
    for (Node* item : items) {
        Vec3 position = item->LocalPosition();
        position[axis] = at;
        item->SetLocalPosition(position);
        // A vertical row runs downwards: 0, -100, -200.
        at += static_cast<float>(axis == 0 ? itemSize : -itemSize);
    }
    CarryRound();
}

void EndlessRow::CarryRound() {
    const auto items = Items();
    const float round = static_cast<float>(itemSize) * static_cast<float>(items.size());
    // Without active items a round is 0, and the division below would fail.
    if (!m_view || round <= 0) return;
    const int axis = Axis();
    const Vec4 middle(m_view->GetPanel().Window().Centre(), 0, 1);
    const float centre = (glm::inverse(Owner().MatrixBelow(m_view->Owner())) * middle)[axis];
    if (!std::isfinite(centre)) return;  // it is about to grow from nothing
    for (Node* item : items) {
        Vec3 position = item->LocalPosition();
        // Five items of 100 make a round of 500. With the centre at 300, an item at 0 gives -0.6,
        // rounded to -1, and moves to 500. Afterwards it lies within half a round of the centre,
        // however far the view has jumped.
        const float rounds = std::round((position[axis] - centre) / round);
        if (rounds == 0) continue;
        position[axis] -= rounds * round;
        item->SetLocalPosition(position);
    }
}

}  // namespace toolkit
