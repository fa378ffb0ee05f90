/*
 * Keeps the scale of a widget tree in step with the screen's shape, where every measure derives
 * from ActiveHeight, fixed or worked out from the design width.
 */
#include "toolkit/UiRoot.h"

#include <algorithm>
#include <cmath>

#include "engine/core/ClassInfo.h"
#include "engine/graphics/Screen.h"

namespace toolkit {

COMPONENT(UiRoot)

void UiRoot::OnWake() {
    Scale();
}

void UiRoot::OnFrame() {
    Scale();
}

int UiRoot::ActiveHeight() const {
    if (m_activeHeight > 0) return m_activeHeight;
    // A design width of 640 at an aspect of 0.5 gives 1280 units; on a wide screen LeastHeight
    // holds and more units fit across.
    const float height = static_cast<float>(m_designWidth) / Screen::Aspect();
    return std::max(static_cast<int>(std::nearbyint(height)), LeastHeight);
}

void UiRoot::SetActiveHeight(int height) {
    m_activeHeight = height;
    Scale();
}

float UiRoot::HalfWidth() const {
    return std::nearbyint(Screen::Aspect() * static_cast<float>(ActiveHeight()) * 0.5f);
}

float UiRoot::HalfHeight() const {
    return std::nearbyint(static_cast<float>(ActiveHeight()) * 0.5f);
}

float UiRoot::PixelsPerUnit() const {
    return static_cast<float>(Screen::Height()) / static_cast<float>(ActiveHeight());
}

float UiRoot::UsualPixelsPerUnit() {
    return static_cast<float>(Screen::Width()) / UsualWidth;
}

void UiRoot::Scale() {
    const int height = ActiveHeight();
    // OnFrame comes here each frame, so the node is written to only when the height is another.
    if (height == m_scaledFor || height <= 0) return;
    m_scaledFor = height;
    Owner().SetLocalScale(Vec3(2.0f / static_cast<float>(height)));
}

}  // namespace toolkit
