/*
 * Turns the touches of each frame into events. Step copies them from Input, drops fingers that
 * Hears refused when they came down, and then runs the handlers, with drags and swipes for a lone
 * finger.
 */
#include "engine/input/Gestures.h"

#include <algorithm>

namespace engine {

Gestures::Gestures() {
    World::Get<Input>();  // takes its step first
    World::At(Phase::Input, [this] { Step(); });
}

void Gestures::Step() {
    m_touches = World::Get<Input>().Touches();
    std::erase_if(m_touches, [this](const Touch& touch) {
        if (touch.down && !Hears(touch)) m_unheard.push_back(touch.finger);
        const bool unheard = std::ranges::count(m_unheard, touch.finger) > 0;
        // Forgotten after the test above, so its last frame is dropped too, yet the number can be
        // heard when it is used again.
        if (touch.up) std::erase(m_unheard, touch.finger);
        return unheard;
    });
    // Of two fingers, the one that stays doesn't become alone again: that takes a new touch.
    if (m_touches.size() != 1) {
        m_alone = false;
    } else if (m_touches.front().down) {
        m_alone = true;
    }
    for (const Touch& touch : m_touches) {
        if (m_alone && touch.moved != Vec2(0)) {
            onDrag({touch.finger, touch.position, touch.moved});
        }
        if (touch.down) {
            onTouchDown(touch.position);
        } else if (!touch.up) {
            onTouch(touch.position);
        } else {
            if (m_alone && touch.position != touch.start) onSwipeEnd({touch.start, touch.position});
            onTouchUp(touch.position);
        }
    }
}

}  // namespace engine
