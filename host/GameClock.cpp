#include "host/GameClock.h"

namespace host {

void GameClock::Set(double seconds) {
    const std::lock_guard guard(m_lock);
    m_now = seconds;
    if (m_sleepers > 0) m_changed.notify_all();
}

void GameClock::Wake() {
    const std::lock_guard guard(m_lock);
    m_changed.notify_all();
}

void GameClock::Sleep(double seconds, const std::atomic<bool>& cancelled) {
    std::unique_lock guard(m_lock);
    const double end = m_now + seconds;
    ++m_sleepers;
    m_changed.wait(guard, [&] { return cancelled || m_now >= end; });
    --m_sleepers;
}

int GameClock::Sleepers() const {
    const std::lock_guard guard(m_lock);
    return m_sleepers;
}

}  // namespace host
