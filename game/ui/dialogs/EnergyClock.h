#pragma once

#include "engine/data/Date.h"
#include "game/Game.h"

namespace game {

/// An event's energy as of a reply. Since then a point has come back every `period` seconds, the
/// first one after `secondsToNext`.
struct EnergyClock {
    int count = 0;
    int secondsToNext = 0;
    int64_t readAt = Date::Now();
    int period = 1800;
    int most = 6;

    int Count() const;        // now
    int SecondsLeft() const;  // until the next point; goes on when the energy is full

private:
    int Late() const;  // seconds since the first point came back; negative before
};

}  // namespace game
