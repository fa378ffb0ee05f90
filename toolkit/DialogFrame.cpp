#include "toolkit/DialogFrame.h"

#include "engine/core/ClassInfo.h"

namespace toolkit {

COMPONENT(DialogFrame)

void DialogFrame::OnWake() {
    if (height > 0) SetHeight(height);
}

void DialogFrame::SetHeight(int units) {
    height = units;
    const int growth = units - frame->Height();
    frame->SetHeight(units);
    shadow->SetHeight(shadow->Height() + growth);
    const Vec3 half(0, static_cast<float>(growth) / 2, 0);
    top->SetLocalPosition(top->LocalPosition() + half);
    bottom->SetLocalPosition(bottom->LocalPosition() - half);
}

}  // namespace toolkit
