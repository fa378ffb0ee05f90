#pragma once

#include <vector>

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game::QuizBatting {

/// Digits from the units on, in the camp's sprites. What they have no room for shows as the highest
/// number that they can tell.
void ShowMiles(const std::vector<Ref<SpriteView>>& digits, int miles);

}  // namespace game::QuizBatting
