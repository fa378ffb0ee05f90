#pragma once

#include <atomic>
#include <condition_variable>
#include <mutex>
#include <set>

namespace host {

/// The game's clock for the threads of the sample servers: a slow reply takes as many seconds of
/// the game, however fast the frames run.
class GameClock {
public:
    void Set(double seconds);  // by the frame loop

    /// The time of day in the game, in Unix seconds. Each run begins on Wednesday, 16 April 2025,
    /// at noon where the device is, so that all runs are alike.
    int64_t Date() const;

    // In other threads. Both end early after `cancelled` was set and Wake called.

    void Sleep(double seconds, const std::atomic<bool>& cancelled);
    /// Takes as long as these bytes on the one narrow line that all exchanges share. Begins when
    /// the exchange's last ones came, and returns when these have: threads may be late.
    double Transfer(size_t bytes, double begin, const std::atomic<bool>& cancelled);
    double Now() const;
    void Wake();
    int Sleepers() const;

private:
    void SleepUntil(double time, const std::atomic<bool>& cancelled);

    mutable std::mutex m_lock;
    std::condition_variable m_changed;
    double m_now = 0;
    std::multiset<double> m_ends;  // of the sleeps that go on
    double m_lineFree = 0;         // when the narrow line has brought all that was sent so far
};

}  // namespace host
