/*
 * Stacks rows under its node by moving m_CurrentHeight down with each one, so calls continue the
 * same stack until Reset.
 */
#include "game/ui/widgets/ScrollViewElementsAdjuster.h"

namespace game::UI::UtilScrollView {

COMPONENT(UI::UtilScrollView::ScrollViewElementsAdjuster)

void ScrollViewElementsAdjuster::SetElements(
    const std::vector<Ref<BaseScrollViewElement>>& elements) {
    for (const auto& element : elements) AddElement(*element);
}

void ScrollViewElementsAdjuster::AddElement(BaseScrollViewElement& element) {
    Node& node = element.Owner();
    const Vec3 scale = node.LocalScale();
    node.SetParent(&Owner());
    // Puts back the local scale read before the change of parent.
    node.SetLocalScale(scale);
    m_CurrentHeight -= m_Height + element.GetHeightUpper();
    // With a gap of 10, 20 above this node and 30 below the previous one, -100 becomes -160.
    if (!m_IsFirst && m_PrevElement) m_CurrentHeight -= m_PrevElement->GetHeightBelow();
    node.SetLocalPosition({0, m_CurrentHeight, 0});
    m_PrevElement = &element;
    m_IsFirst = false;
}

void ScrollViewElementsAdjuster::Reset() {
    // Only the place for the next row starts over; rows already added stay where they are.
    m_CurrentHeight = 0;
    m_IsFirst = true;
}

}  // namespace game::UI::UtilScrollView
