#include "game/events/panelpitching/phases/StackLesson.h"

namespace game::Struckout {

void ShowStackLesson(std::function<void()> onEnd) {
    onEnd();
}

}  // namespace game::Struckout
