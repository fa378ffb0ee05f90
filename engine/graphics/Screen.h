#pragma once

#include <algorithm>
#include <cmath>

#include "engine/core/Maths.h"

namespace engine {

/// The size of the picture that the player sees. The Display sets it; without one it is a common
/// phone's, so that layouts and touches work in headless runs and tests.
class Screen {
public:
    /// In units: layouts are drawn for a common phone, of 9:16.
    static constexpr int LayoutWidth = 640, LayoutHeight = 1136;

    static int Width() { return s_width; }  // in pixels
    static int Height() { return s_height; }
    static float Aspect() { return static_cast<float>(s_width) / static_cast<float>(s_height); }
    /// How many units more a wider screen shows on each side of a layout.
    static float UnitsBeside() {
        constexpr float width = LayoutWidth, height = LayoutHeight;
        return std::max(std::round(Aspect() * height / 2) - width / 2, 0.0f);
    }
    static void SetSize(int width, int height) {
        s_width = width > 0 ? width : 1;
        s_height = height > 0 ? height : 1;
    }

private:
    static inline int s_width = 720;
    static inline int s_height = 1280;
};

}  // namespace engine
