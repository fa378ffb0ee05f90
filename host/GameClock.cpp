/*
 * Lets threads sleep in game time. The frame loop moves the time with Set, which wakes the
 * sleepers to compare it with their own ends. One lock guards the time, the ends and the shared
 * line.
 */
#include "host/GameClock.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Date.h"

namespace host {

void GameClock::Set(double seconds) {
    const std::lock_guard guard(m_lock);
    m_now = seconds;
    if (!m_ends.empty()) m_changed.notify_all();
}

int64_t GameClock::Date() const {
    static const int64_t start =
        engine::Date{.year = 2025, .month = 4, .day = 16, .hour = 12}.FromLocal();
    const std::lock_guard guard(m_lock);
    return start + static_cast<int64_t>(m_now);
}

void GameClock::Wake() {
    // With the lock held, no sleeper can miss this between its test and its wait. `cancelled` has
    // to be set before.
    const std::lock_guard guard(m_lock);
    m_changed.notify_all();
}

double GameClock::Now() const {
    const std::lock_guard guard(m_lock);
    return m_now;
}

void GameClock::Sleep(double seconds, const std::atomic<bool>& cancelled) {
    SleepUntil(Now() + seconds, cancelled);
}

double GameClock::Transfer(size_t bytes, double begin, const std::atomic<bool>& cancelled) {
    constexpr double BytesPerSecond = 16'000;
    constexpr double Round = 40, DropOut = 5;  // seconds; the latter at the end of each round
    double end = 0;
    {
        const std::lock_guard guard(m_lock);
        end = std::max(m_lineFree, begin) + static_cast<double>(bytes) / BytesPerSecond;
        const double left = Round - std::fmod(end, Round);
        // 32,000 bytes begun at 34 on a free line would end at 36, inside the drop-out from 35 to
        // 40, so they end at 40.
        if (left < DropOut) end += left;
        m_lineFree = end;
    }
    // Outside the block above, since SleepUntil takes the same lock.
    SleepUntil(end, cancelled);
    return end;
}

void GameClock::SleepUntil(double time, const std::atomic<bool>& cancelled) {
    std::unique_lock guard(m_lock);
    const auto end = m_ends.insert(time);
    m_changed.wait(guard, [&] { return cancelled || m_now >= *end; });
    // By iterator, so another sleep with the same end stays.
    m_ends.erase(end);
}

int GameClock::Sleepers() const {
    const std::lock_guard guard(m_lock);
    // One whose time has come counts as awake, also while its thread hasn't noticed yet.
    return static_cast<int>(std::distance(m_ends.upper_bound(m_now), m_ends.end()));
}

}  // namespace host
