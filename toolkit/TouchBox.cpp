#include "toolkit/TouchBox.h"

#include <utility>

#include "engine/core/ClassInfo.h"
#include "toolkit/Picker.h"
#include "toolkit/Widget.h"

namespace toolkit {

COMPONENT(TouchBox)

void TouchBox::OnWake() {
    if (m_size != Vec3(0)) return;
    if (const auto widget = Get<Widget>()) FitTo(*widget);
}

void TouchBox::OnEnable() {
    World::Get<Picker>().Add(*this);
}

void TouchBox::OnDisable() {
    World::Get<Picker>().Remove(*this);
}

void TouchBox::FitTo(const Widget& widget) {
    const Rectangle area = widget.Area();
    m_centre = Vec3(area.Centre(), 0);
    m_size = Vec3(area.Size(), 0);
}

std::optional<float> TouchBox::Hit(const Ray& ray) const {
    const Mat4 toLocal = glm::inverse(Owner().WorldMatrix());
    const Vec3 from = toLocal * Vec4(ray.origin, 1);
    const Vec3 way = toLocal * Vec4(ray.direction, 0);
    float enter = 0, leave = std::numeric_limits<float>::max();
    for (int axis = 0; axis < 3; ++axis) {
        const float low = m_centre[axis] - m_size[axis] / 2, high = low + m_size[axis];
        if (way[axis] == 0) {
            if (from[axis] < low || from[axis] > high) return std::nullopt;
            continue;
        }
        float first = (low - from[axis]) / way[axis], last = (high - from[axis]) / way[axis];
        if (first > last) std::swap(first, last);
        enter = std::max(enter, first);
        leave = std::min(leave, last);
    }
    if (!(enter <= leave)) return std::nullopt;  // also when the node has no extent
    return enter;
}

}  // namespace toolkit
