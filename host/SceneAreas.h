#pragma once

#include <string_view>
#include <vector>

#include "game/app/SceneType.h"

namespace host {

/// The screens of one area of the game.
struct SceneArea {
    std::string_view name;  // its folder in game/
    std::vector<game::SceneType> scenes;

    /// In the order of ARCHITECTURE.md, but for "ui", which has nothing to see. Each screen is in
    /// one of them, but for those that nothing leads to.
    static const std::vector<SceneArea>& All();
};

}  // namespace host
