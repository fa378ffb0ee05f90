#pragma once

#include "engine/graphics/Screen.h"
#include "toolkit/Drawing.h"
#include "toolkit/UiRoot.h"

namespace toolkit {

/// What is as wide as a layout is meant to reach both edges of the screen. How much is due on each
/// side of it where the screen is wider.
struct Breadth {
    static float Beside(const Rectangle& area) {
        return area.Size().x < UiRoot::UsualWidth ? 0 : Screen::UnitsBeside();
    }
    static Rectangle Reach(const Rectangle& area) {
        const Vec2 more(Beside(area), 0);
        return {area.low - more, area.high + more};
    }
};

}  // namespace toolkit
