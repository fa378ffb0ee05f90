#include "game/ui/dialogs/EnergyClock.h"

#include <algorithm>

#include "game/Game.h"

namespace game {

int EnergyClock::Clock() {
    return static_cast<int>(Time::RealNow());
}

int EnergyClock::Count() const {
    const int late = Clock() - readAt - secondsToNext;
    return late < 0 ? count : std::min(count + 1 + late / period, most);
}

int EnergyClock::SecondsLeft() const {
    const int late = Clock() - readAt - secondsToNext;
    return late < 0 ? -late : (period - late % period) % period;
}

}  // namespace game
