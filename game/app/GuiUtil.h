#pragma once

#include "engine/graphics/Screen.h"
#include "game/Game.h"

namespace game {

class GuiUtil {
public:
    /// x, y, width and height in pixels from shares of the screen, for debug panels.
    static Vec4 CreateRectWithScreenRatio(float xRatio, float yRatio, float widthRatio,
                                          float heightRatio) {
        const auto width = static_cast<float>(Screen::Width());
        const auto height = static_cast<float>(Screen::Height());
        return {xRatio * width, yRatio * height, widthRatio * width, heightRatio * height};
    }
};

}  // namespace game
