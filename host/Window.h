#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/graphics/Display.h"

namespace host {

/// The window on the desk in place of a phone: mouse, fingers and keys become the game's input.
class Window {
public:
    /// Throws std::runtime_error when this machine has no display.
    explicit Window(const std::string& title);

    /// Handles what happened since the last call. False once the user closed the window.
    bool HandleEvents();
    void Present() { m_display->Present(); }

    std::function<void()> onBack;  // the phone's back button: Escape

private:
    void Resize();

    std::unique_ptr<engine::Display> m_display;
};

}  // namespace host
