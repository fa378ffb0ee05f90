#pragma once

namespace game {

/// An event's energy as of a reply. Since then a point has come back every `period` seconds, the
/// first one after `secondsToNext`.
struct EnergyClock {
    int count = 0;
    int secondsToNext = 0;
    int readAt = 0;  // by Clock
    int period = 1800;
    int most = 6;

    /// Since the program's start, in whole seconds.
    static int Clock();

    int Count() const;        // now
    int SecondsLeft() const;  // until the next point; goes on when the energy is full
};

}  // namespace game
