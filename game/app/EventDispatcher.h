#pragma once

#include "game/app/TouchEventListener.h"

namespace game {

/// On a camera: tells the listeners that the pointer meets in its picture. Its owner calls
/// DispatchEvent once a frame.
class EventDispatcher : public Component {
public:
    /// True when the pointer touched a listener in this frame, holds one, or has just tapped one.
    bool DispatchEvent();
    /// The node below that point of the screen, if it listens.
    bool RaycastEventListener(Vec2 point, Ref<Node>& touchObj) const;

private:
    Ref<Node> m_touchObj;  // where the finger came down
};

}  // namespace game
