/*
 * Queues what fingers and keys do and turns it into a state that stays fixed for a frame. The
 * feeding methods just append; Step, run in Phase::Input, applies finger events in order through
 * Take, then updates the pointer from the touches and hands over text and keys. Events that Take
 * refuses stay queued, which spreads a quick tap over two frames.
 */
#include "engine/input/Input.h"

#include <algorithm>

namespace engine {

Input::Input() {
    World::At(Phase::Input, [this] { Step(); });
}

void Input::FingerDown(int finger, Vec2 position) {
    m_waiting.push_back({What::Down, finger, position});
}

void Input::FingerMove(int finger, Vec2 position) {
    m_waiting.push_back({What::Move, finger, position});
}

void Input::FingerUp(int finger, Vec2 position) {
    m_waiting.push_back({What::Up, finger, position});
}

void Input::LiftFingers() {
    m_waiting.push_back({What::LiftAll, 0, {}});
}

void Input::Type(std::string_view text) {
    m_waitingText += text;
}

void Input::Press(Key key) {
    m_waitingKeys.push_back(key);
}

void Input::Step() {
    // A finger that left stays listed for one frame so that others can see it; here that frame is
    // over.
    std::erase_if(m_touches, [](const Touch& touch) { return touch.up; });
    for (Touch& touch : m_touches) {
        touch.down = false;
        touch.moved = Vec2(0);
    }
    // What can't happen in this frame any more waits for the next one, with all that follows it.
    const auto kept =
        std::ranges::find_if(m_waiting, [this](const FingerEvent& event) { return !Take(event); });
    m_waiting.erase(m_waiting.begin(), kept);
    UpdatePointer();

    m_text.clear();
    std::swap(m_text, m_waitingText);
    m_keys.clear();
    std::swap(m_keys, m_waitingKeys);
}

/// False when the finger has done enough for one frame: nobody would see it come down and leave.
bool Input::Take(const FingerEvent& event) {
    if (event.what == What::LiftAll) {
        // A finger that came down in this frame must show as down first, so lifting waits for the
        // next one.
        if (std::ranges::any_of(m_touches, &Touch::down)) return false;
        for (Touch& touch : m_touches) touch.up = true;
        return true;
    }
    const auto touch = std::ranges::find(m_touches, event.finger, &Touch::finger);
    if (touch == m_touches.end()) {  // a mouse moves without touching
        if (event.what == What::Down) {
            m_touches.push_back({event.finger, event.position, event.position, {}, true, false});
        }
        return true;
    }
    if (touch->down || touch->up) return false;
    // Several moves in one frame add up: from x = 10 to 15 and then 18 gives 8.
    touch->moved += event.position - touch->position;
    touch->position = event.position;
    touch->up = event.what == What::Up;
    return true;
}

void Input::UpdatePointer() {
    m_pointerDown = m_pointerUp = false;
    if (!m_pointerHeld) {
        // The first touch is the oldest. If it didn't come down just now, the screen was touched
        // already and no pointer starts.
        if (m_touches.empty() || !m_touches.front().down) return;
        m_pointer = m_touches.front().finger;
        m_pointerDown = m_pointerHeld = true;
    }
    // Always found: a touch is removed in the step after its `up`, and `up` has ended the hold by
    // then.
    const auto touch = std::ranges::find(m_touches, m_pointer, &Touch::finger);
    m_pointerPosition = touch->position;
    m_pointerUp = touch->up;
    m_pointerHeld = !touch->up;
}

}  // namespace engine
