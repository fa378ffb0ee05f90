#pragma once

#include "engine/graphics/Screen.h"
#include "game/app/Debug.h"

namespace game {

struct GachaUtil {
    /// A very tall phone: the back screen needs more distance, and bars lie above and below.
    static bool IsSpecialAspectRatioDevice() {
        return IsSpecialAspectRatio(Screen::Width(), Screen::Height());
    }
    static bool IsSpecialAspectRatio(int width, int height) {
        if (width == 0) {
            Debug::LogError("width is 0");
            return false;
        }
        return static_cast<float>(height) / static_cast<float>(width) > 2.16f;
    }
};

}  // namespace game
