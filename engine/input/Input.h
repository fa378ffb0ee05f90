#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/core/Maths.h"
#include "engine/core/World.h"

namespace engine {

/// Keys with a job in text inputs, and the phone's back button. Characters come as text.
ENUM(Key, Return, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, Escape, Back)

/// A finger in the current frame. Positions are pixels from the bottom left of the screen.
struct Touch {
    int finger = 0;
    Vec2 position{0};
    Vec2 start{0};      // where it came down
    Vec2 moved{0};      // since the last frame
    bool down = false;  // came down in this frame
    bool up = false;    // left the screen in this frame
};

/// What fingers and keys do. The window, play scripts and tests feed it at any time; the events
/// count from the next frame's Phase::Input on and don't change before the following one. A tap
/// shorter than a frame still goes down in one frame and up in the next.
class Input : public Service {
public:
    Input();

    // Feeding

    void FingerDown(int finger, Vec2 position);
    void FingerMove(int finger, Vec2 position);
    void FingerUp(int finger, Vec2 position);
    void Type(std::string_view text);  // UTF-8
    void Press(Key key);
    /// All fingers leave: the window lost them, for example to another application.
    void LiftFingers();

    // Fingers

    /// In the order in which they came down. One that left in this frame is still there.
    const std::vector<Touch>& Touches() const { return m_touches; }
    int TouchCount() const { return static_cast<int>(m_touches.size()); }

    // The pointer: the finger that came down while no other touched.

    bool PointerDown() const { return m_pointerDown; }
    bool PointerHeld() const { return m_pointerHeld; }  // from the frame of PointerDown on
    bool PointerUp() const { return m_pointerUp; }
    Vec2 PointerPosition() const { return m_pointerPosition; }  // the last one, once it is up

    // Keys

    const std::string& Text() const { return m_text; }  // typed in this frame
    const std::vector<Key>& Keys() const { return m_keys; }

    /// Text inputs ask for the on-screen keyboard; the window shows it.
    void WantKeyboard(bool wanted) { m_keyboardWanted = wanted; }
    bool KeyboardWanted() const { return m_keyboardWanted; }

private:
    enum class What { Down, Move, Up, LiftAll };
    struct FingerEvent {
        What what;
        int finger;
        Vec2 position;
    };

    void Step();
    bool Take(const FingerEvent& event);
    void UpdatePointer();

    std::vector<FingerEvent> m_waiting;
    std::string m_waitingText;
    std::vector<Key> m_waitingKeys;

    std::vector<Touch> m_touches;
    std::string m_text;
    std::vector<Key> m_keys;
    int m_pointer = 0;  // finger, while it is held
    bool m_pointerDown = false, m_pointerHeld = false, m_pointerUp = false;
    Vec2 m_pointerPosition{0};
    bool m_keyboardWanted = false;
};

}  // namespace engine
