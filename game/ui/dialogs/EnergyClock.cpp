/*
 * Works out energy and countdown from a snapshot and the time passed, storing nothing, so each
 * call holds for its own moment.
 */
#include "game/ui/dialogs/EnergyClock.h"

#include <algorithm>

namespace game {

int EnergyClock::Late() const {
    return static_cast<int>(Date::Now() - readAt) - secondsToNext;
}

int EnergyClock::Count() const {
    const int late = Late();
    // From count 2 with 600 seconds to the next point and a period of 1800, 2400 seconds give late
    // = 1800 and 2 + 1 + 1 = 4.
    return late < 0 ? count : std::min(count + 1 + late / period, most);
}

int EnergyClock::SecondsLeft() const {
    const int late = Late();
    // The outer remainder turns a whole period into 0 at the very moment a point comes; 700
    // seconds later, 1100 of 1800 are left.
    return late < 0 ? -late : (period - late % period) % period;
}

}  // namespace game
