#pragma once

#include "engine/core/Component.h"
#include "engine/graphics/Camera.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

/// On the node of a camera: fingers reach the touch boxes that it sees. Of several such cameras the
/// one that draws last comes first.
class UiCamera : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

    Ref<Camera> Eye() const { return Get<Camera>(); }
};

}  // namespace toolkit
