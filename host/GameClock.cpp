#include "host/GameClock.h"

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
    const std::lock_guard guard(m_lock);
    m_changed.notify_all();
}

void GameClock::Sleep(double seconds, const std::atomic<bool>& cancelled) {
    std::unique_lock guard(m_lock);
    const auto end = m_ends.insert(m_now + seconds);
    m_changed.wait(guard, [&] { return cancelled || m_now >= *end; });
    m_ends.erase(end);
}

int GameClock::Sleepers() const {
    const std::lock_guard guard(m_lock);
    // One whose time has come counts as awake, also while its thread hasn't noticed yet.
    return static_cast<int>(std::distance(m_ends.upper_bound(m_now), m_ends.end()));
}

}  // namespace host
