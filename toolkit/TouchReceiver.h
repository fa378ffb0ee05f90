#pragma once

#include "engine/core/Component.h"
#include "engine/core/Maths.h"
#include "engine/graphics/Camera.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

class ScrollView;

/// A finger on a touch box.
struct Press {
    int finger = 0;
    Vec2 position{0};  // in pixels from the bottom left
    Vec2 start{0};
    Ref<Node> node;        // the one that it came down on
    Ref<Camera> camera;    // through which it was found
    bool dragged = false;  // it has moved too far for a click
    bool scrolls = false;  // it moves the view
    Ref<ScrollView> view;  // that it would move
};

/// What hears of fingers on the touch box of its node. All that follows a press goes to the node
/// that got it, wherever the finger is by then.
class TouchReceiver : public Component {
public:
    virtual void OnPress(const Press&, bool /*down*/) {}
    /// It moved; in pixels since the last call.
    virtual void OnDrag(const Press&, Vec2 /*delta*/) {}
    /// It left again on the same node, and was not dragged.
    virtual void OnClick(const Press&) {}
};

}  // namespace toolkit
