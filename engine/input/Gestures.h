#pragma once

#include "engine/core/EventList.h"
#include "engine/input/Input.h"

namespace engine {

struct Drag {
    int finger = 0;
    Vec2 position{0};
    Vec2 delta{0};  // since the last frame
};

struct Swipe {
    Vec2 start{0}, end{0};

    Vec2 Direction() const { return end - start; }
};

/// What fingers do anywhere on the screen, also under dialogs: handlers that care ask the widgets
/// first. All positions are pixels from the bottom left. Events run in Phase::Input.
///
///     auto& gestures = World::Get<Gestures>();
///     gestures.onSwipeEnd.Add(this, &RankingScreen::OnSwipeEnd);  // in OnEnable
///     gestures.onSwipeEnd.Remove(this);                           // in OnDisable
class Gestures : public Service {
public:
    Gestures();

    // For each finger on its own. Input::TouchCount tells how many there are.

    EventList<Vec2> onTouchDown;
    EventList<Vec2> onTouch;  // in each frame between down and up, whether it moves or not
    EventList<Vec2> onTouchUp;

    // For a finger that touches alone

    EventList<const Drag&> onDrag;       // in each frame in which it moved
    EventList<const Swipe&> onSwipeEnd;  // it left the screen elsewhere than it came down

protected:
    /// Whether a finger that comes down there counts, until it is up.
    virtual bool Hears(const Touch&) const { return true; }

private:
    void Step();

    std::vector<Touch> m_touches;  // those of this frame, while their handlers run
    std::vector<int> m_unheard;    // fingers
    bool m_alone = false;          // one finger, and no other since it came down
};

}  // namespace engine
