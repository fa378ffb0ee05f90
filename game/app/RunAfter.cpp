/*
 * Waits, then acts once: a milliTime of 1500 waits 1.5 seconds.
 */
#include "game/app/RunAfter.h"

namespace game {

Routine RunAfter(std::function<void()> action, float milliTime) {
    co_await Seconds(milliTime / 1000);
    if (action) action();
}

}  // namespace game
