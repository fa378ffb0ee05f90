/*
 * Lays out the children in two passes: the first adds up their scaled widths, the second places
 * them from the left end. OnLate does so once after a LayoutNextUpdate; a direct Layout clears
 * that request.
 */
#include "toolkit/DigitRow.h"

#include "engine/core/ClassInfo.h"
#include "toolkit/Widget.h"

namespace toolkit {

COMPONENT(DigitRow)

void DigitRow::OnLate() {
    if (m_waits) Layout();
}

void DigitRow::Layout() {
    m_waits = false;
    std::vector<Ref<Widget>> widgets;
    // One gap fewer than widgets: three of 20 with a spacing of 5 give 70.
    float width = -spacing;
    for (const auto& child : Owner().Children()) {
        const auto widget = child->Active() ? child->Get<Widget>() : nullptr;
        if (!widget) continue;
        widgets.push_back(widget);
        width += static_cast<float>(widget->Width()) * child->LocalScale().x + spacing;
    }
    float left = align == TextAlign::Left ? 0 : align == TextAlign::Centre ? -width / 2 : -width;
    for (const auto& widget : widgets) {
        Node& node = widget->Owner();
        const float scale = node.LocalScale().x;
        const Vec3 at = node.LocalPosition();
        // A centred widget of 20 has its low.x at -10, so its node lands 10 to the right of left.
        node.SetLocalPosition({left - widget->Area().low.x * scale, at.y, at.z});
        left += static_cast<float>(widget->Width()) * scale + spacing;
    }
}

}  // namespace toolkit
