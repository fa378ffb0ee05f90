#pragma once

#include "game/Game.h"

namespace game {

/// Reacts to a finger on the collider of its node. See EventDispatcher.
class TouchEventListener : public Component {
public:
    virtual void OnTouchStart() = 0;  // the finger came down on it
    virtual void OnTouchEnd() = 0;    // that finger left the screen, wherever it was
    virtual void OnTouch() = 0;       // before that, when it left on the same node
};

}  // namespace game
