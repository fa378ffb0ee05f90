#pragma once

#include <chrono>
#include <thread>

#include "engine/core/Time.h"

namespace host {

/// Keeps the frames of a window in step with the clock.
class FramePacer {
public:
    static float Length() { return 1.0f / static_cast<float>(engine::Time::TargetFrameRate()); }

    /// Until the next frame is due. Its length in seconds: longer when the last one took too long.
    float Wait() {
        using Seconds = std::chrono::duration<double>;
        const float length = Length();
        m_next += std::chrono::duration_cast<Clock::duration>(Seconds(length));
        const auto now = Clock::now();
        if (now <= m_next) {
            std::this_thread::sleep_until(m_next);
            return length;
        }
        const Seconds late = now - m_next;
        m_next = now;
        return length + static_cast<float>(late.count());
    }

private:
    using Clock = std::chrono::steady_clock;
    Clock::time_point m_next = Clock::now();
};

}  // namespace host
