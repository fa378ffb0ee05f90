#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Maths.h"
#include "engine/core/Ref.h"
#include "engine/graphics/Texture.h"

namespace engine {

struct DebugStyle {
    float fontSize = 0;  // in pixels; 0: a 50th of the screen's height
    Colour colour = Colour::White;
    Colour background = Colour::Clear;  // of a label; other controls have their own
    Ref<Texture> picture;               // of a box, in place of its colour
    bool wrap = false;                  // breaks a label's lines at its width
    bool centred = false;               // a label's text; that of buttons always is
};

/// Simple controls for developers, drawn anew in each frame over everything else:
///
///     void QuizMenu::OnDebugGui() {
///         if (DebugGui::Button({0, 100, 200, 60}, "DEBUG")) m_Open = true;
///     }
///
/// Only to be called from OnDebugGui. Places are pixels from the top left corner of the screen or
/// of the surrounding area. Touches reach the game below, too.
class DebugGui {
public:
    struct Rect {
        float x = 0, y = 0, width = 0, height = 0;
    };

    static void Box(Rect place, const DebugStyle& style = {});
    static void Label(Rect place, std::string_view text, const DebugStyle& style = {});
    /// True in the frame in which it was pressed: a finger went down and up on it.
    static bool Button(Rect place, std::string_view text, const DebugStyle& style = {});
    /// True when the text was changed. `most` counts characters; 0: no limit.
    static bool TextField(Rect place, std::string& text, int most = 0,
                          const DebugStyle& style = {});
    /// The whole number between the two to which its knob was drawn.
    static int Slider(Rect place, int value, int low, int high);

    /// What `contents` draws is placed from the area's corner, and cut at its edge.
    static void Area(Rect place, const std::function<void()>& contents);
    /// The same with bars to scroll by. `position` is what stands in its corner; it may be set.
    static void ScrollView(Rect place, Vec2& position, const std::function<void()>& contents);

    static float LineHeight(const DebugStyle& style = {});
};

}  // namespace engine
