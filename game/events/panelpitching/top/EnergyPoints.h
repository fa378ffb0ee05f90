#pragma once

#include <vector>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game::Struckout {

class StruckoutTopData;

/// The energy as a row of points, of which the next one to come back blinks. Called in each frame.
struct EnergyPoints {
    static void Show(const std::vector<Ref<SpriteView>>& points, const StruckoutTopData& data);
    /// Switches the node's alpha tween on, or off and the widget fully visible.
    static void Blink(Widget& widget, bool isBlinking);
};

}  // namespace game::Struckout
