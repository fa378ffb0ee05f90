#include "toolkit/TouchBox.h"

#include "engine/core/ClassInfo.h"
#include "toolkit/Breadth.h"
#include "toolkit/Widget.h"

namespace toolkit {

COMPONENT(TouchBox)

TouchBox::TouchBox() {
    SetTrigger(true);
    SetSize(Vec3(0));
}

/// One that nobody gave a size takes its widget's.
void TouchBox::OnWake() {
    if (Size() != Vec3(0)) return;
    if (const auto widget = Get<Widget>()) FitTo(*widget);
}

void TouchBox::FitTo(const Widget& widget) {
    const Rectangle area = Breadth::Reach(widget.Area());
    SetCentre(Vec3(area.Centre(), 0));
    SetSize(Vec3(area.Size(), 0));
}

}  // namespace toolkit
