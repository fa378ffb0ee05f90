#pragma once

#include "engine/physics/BoxCollider.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

class Widget;

/// Where fingers meet a node: a box around it, flat for widgets. Any other trigger on a layer that
/// a UiCamera sees does as well. Switched off, it lets them through.
class TouchBox : public BoxCollider {
public:
    TouchBox();
    void OnWake() override;

    void FitTo(const Widget& widget);
};

}  // namespace toolkit
