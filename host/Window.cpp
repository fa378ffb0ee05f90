/*
 * Opens the window on the desk and turns what SDL reports into calls of the game's Input.
 * Construction fits the size to the desk first, then passes the real pixel size on to the display.
 * After that, each HandleEvents works through the event queue: mouse and touches become numbered
 * fingers, the wheel pushes a scroll view, keys and text go to Input. Positions pass through
 * ToScreen, which turns y over, since SDL counts from the top and the game from the bottom.
 */
#include "host/Window.h"

#include <SDL.h>

#include <algorithm>
#include <cstdlib>
#include <stdexcept>

#include "engine/core/World.h"
#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "toolkit/Picker.h"
#include "toolkit/ScrollView.h"

using namespace engine;

namespace host {

namespace {

constexpr int Mouse = 0;  // its finger; real fingers count from 1
constexpr float Aspect = 9.0f / 16;
constexpr float PartOfDesk = 0.88f;  // leaves room for the title

/// As high as the desk allows.
Display::Options Fit(const std::string& title) {
    // The input method shows by itself what is being composed.
    SDL_SetHint(SDL_HINT_IME_INTERNAL_EDITING, "1");
    // Without a display SDL falls back to a window that nobody sees.
    const bool isSeen = SDL_InitSubSystem(SDL_INIT_VIDEO) == 0 &&
                        (std::getenv("SDL_VIDEODRIVER") ||
                         std::string_view(SDL_GetCurrentVideoDriver()) != "offscreen");
    // A driver chosen through SDL_VIDEODRIVER counts as wanted, even the offscreen one. The
    // driver's name is asked for only after a successful start, as SDL has none to give before.
    if (!isSeen) {
        throw std::runtime_error(
            "There is no display here. Pictures work all the same: put a line like \"shot a.png\" "
            "into a play script and run ./play --headless --script FILE");
    }
    Display::Options options{.title = title};
    SDL_Rect desk;
    if (SDL_GetDisplayUsableBounds(0, &desk) == 0) {
        // A usable desk 1000 high gives a height of 880 and a width of 495, unless the default
        // height is smaller. If SDL can't tell the bounds, the default size stays.
        options.height =
            std::min(options.height, static_cast<int>(static_cast<float>(desk.h) * PartOfDesk));
        options.width = static_cast<int>(static_cast<float>(options.height) * Aspect);
    }
    // The video driver stays: some servers start anew when their last client leaves.
    return options;
}

/// From parts of the window, counted from the top left, to the game's pixels.
Vec2 ToScreen(float x, float y) {
    return {x * static_cast<float>(Screen::Width()),
            (1 - y) * static_cast<float>(Screen::Height())};
}

Vec2 MousePoint(Uint32 windowId, int x, int y) {
    // SDL leaves both untouched if the id names no window, so starting at 1 keeps the divisions
    // below from meeting a zero.
    int width = 1, height = 1;
    SDL_GetWindowSize(SDL_GetWindowFromID(windowId), &width, &height);
    return ToScreen(static_cast<float>(x) / static_cast<float>(width),
                    static_cast<float>(y) / static_cast<float>(height));
}

/// What is being composed shows below the text field that was pressed last.
void PlaceInputMethod(Uint32 windowId, Vec2 press) {
    constexpr int Line = 40;
    int width = 1, height = 1;
    SDL_GetWindowSize(SDL_GetWindowFromID(windowId), &width, &height);
    const Vec2 part = press / Vec2(Screen::Width(), Screen::Height());
    // The way back from MousePoint: a press in the middle of a window of 495 x 880 gives x 247 and
    // a box from y 420 to 460, centred on the press.
    const SDL_Rect place{static_cast<int>(part.x * static_cast<float>(width)),
                         static_cast<int>((1 - part.y) * static_cast<float>(height)) - Line / 2, 1,
                         Line};
    SDL_SetTextInputRect(&place);
}

/// Moves the list under the mouse.
void TurnWheel(const SDL_MouseWheelEvent& wheel) {
    constexpr float stepsOfANotch = 2;
    int x = 0, y = 0;
    SDL_GetMouseState(&x, &y);
    const auto view = World::Get<toolkit::Picker>().ViewAt(MousePoint(wheel.windowID, x, y));
    if (!view) return;
    const bool isVertical = view->direction == toolkit::ScrollDirection::Vertical;
    // Touchpads report fractions of a notch, hence the precise value. A value of 1 pushes a
    // vertical list by 2 and a horizontal one by -2.
    view->Push(wheel.preciseY * (isVertical ? stepsOfANotch : -stepsOfANotch));
}

void HandleKey(SDL_Keycode code) {
    constexpr std::pair<SDL_Keycode, Key> keys[] = {
        {SDLK_RETURN, Key::Return}, {SDLK_KP_ENTER, Key::Return},
        {SDLK_LEFT, Key::Left},     {SDLK_BACKSPACE, Key::Backspace},
        {SDLK_DELETE, Key::Delete}, {SDLK_RIGHT, Key::Right},
        {SDLK_UP, Key::Up},         {SDLK_DOWN, Key::Down},
        {SDLK_HOME, Key::Home},     {SDLK_END, Key::End},
        {SDLK_TAB, Key::Tab},       {SDLK_ESCAPE, Key::Escape},
    };
    const auto* known = std::ranges::find(keys, code, &std::pair<SDL_Keycode, Key>::first);
    if (known != std::end(keys)) World::Get<Input>().Press(known->second);
}

}  // namespace

Window::Window(const std::string& title) : m_display(std::make_unique<Display>(Fit(title))) {
    // Otherwise SDL would report a touch as a mouse press too, and one touch would put down two
    // fingers.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    Resize();
}

void Window::Resize() {
    int width = 0, height = 0;
    // On dense displays the drawable has more pixels than the window has units, so the window's
    // size won't do here.
    SDL_GL_GetDrawableSize(static_cast<SDL_Window*>(m_display->Window()), &width, &height);
    m_display->SetSize(width, height);
}

bool Window::HandleEvents() {
    auto& input = World::Get<Input>();
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        switch (event.type) {
            case SDL_QUIT:
                // Returns at once: later events stay in the queue, and the keyboard isn't switched
                // any more.
                return false;
            case SDL_WINDOWEVENT:
                m_display->Expose();
                if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) Resize();
                // Once the focus is gone, the release may go to another window and leave a finger
                // down.
                if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) input.LiftFingers();
                break;
            case SDL_MOUSEBUTTONDOWN:
            case SDL_MOUSEBUTTONUP: {
                if (event.button.button != SDL_BUTTON_LEFT) break;
                const Vec2 point =
                    MousePoint(event.button.windowID, event.button.x, event.button.y);
                if (event.type == SDL_MOUSEBUTTONDOWN) {
                    PlaceInputMethod(event.button.windowID, point);
                    input.FingerDown(Mouse, point);
                } else {
                    input.FingerUp(Mouse, point);
                }
                break;
            }
            case SDL_MOUSEMOTION:
                // Without the left button no finger is down, so mere hovering is dropped.
                if (event.motion.state & SDL_BUTTON_LMASK) {
                    input.FingerMove(
                        Mouse, MousePoint(event.motion.windowID, event.motion.x, event.motion.y));
                }
                break;
            case SDL_MOUSEWHEEL:
                TurnWheel(event.wheel);
                break;
            case SDL_FINGERDOWN:
            case SDL_FINGERMOTION:
            case SDL_FINGERUP: {
                // Ids from SDL can be large. Id 2005 becomes finger 6, and the added 1 keeps id 0
                // apart from the mouse.
                const int finger = 1 + static_cast<int>(event.tfinger.fingerId % 1000);
                // Touches come as parts of the window already, so they need no division by its
                // size.
                const Vec2 point = ToScreen(event.tfinger.x, event.tfinger.y);
                if (event.type == SDL_FINGERDOWN) {
                    PlaceInputMethod(event.tfinger.windowID, point);
                    input.FingerDown(finger, point);
                } else if (event.type == SDL_FINGERUP) {
                    input.FingerUp(finger, point);
                } else {
                    input.FingerMove(finger, point);
                }
                break;
            }
            case SDL_TEXTINPUT:
                input.Type(event.text.text);
                break;
            case SDL_KEYDOWN:
                HandleKey(event.key.keysym.sym);
                // Escape arrives twice: as a key through HandleKey, and as the back button if
                // onBack is set.
                if (event.key.keysym.sym == SDLK_ESCAPE && onBack) onBack();
                break;
            default:
                break;
        }
    }
    // Compared after the queue is empty, since the events may have changed what is wanted. SDL is
    // called only when the state differs.
    if (input.KeyboardWanted() != (SDL_IsTextInputActive() == SDL_TRUE)) {
        input.KeyboardWanted() ? SDL_StartTextInput() : SDL_StopTextInput();
    }
    return true;
}

}  // namespace host
