#include "host/GameClock.h"

#include <algorithm>

namespace host {

void GameClock::Set(double seconds) {
    const std::lock_guard guard(m_lock);
    m_now = seconds;
    if (!m_ends.empty()) m_changed.notify_all();
}

void GameClock::Wake() {
    const std::lock_guard guard(m_lock);
    m_changed.notify_all();
}

void GameClock::Sleep(double seconds, const std::atomic<bool>& cancelled) {
    std::unique_lock guard(m_lock);
    const double end = m_now + seconds;
    m_ends.push_back(end);
    m_changed.wait(guard, [&] { return cancelled || m_now >= end; });
    m_ends.erase(std::ranges::find(m_ends, end));
}

int GameClock::Sleepers() const {
    const std::lock_guard guard(m_lock);
    return static_cast<int>(
        std::ranges::count_if(m_ends, [this](double end) { return end > m_now; }));
}

}  // namespace host
