#pragma once

#include <functional>

namespace game::Struckout {

/// Tells a beginner where the new panels come from.
void ShowStackLesson(std::function<void()> onEnd);

}  // namespace game::Struckout
