#pragma once

#include <chrono>

#include "engine/files/WebRequest.h"

namespace host {

/// Keeps the frames of a window in step with the clock.
class FramePacer {
public:
    /// Until the next frame is due, so many seconds after the last one. How many it has become:
    /// more when that one took too long.
    float Wait(float length) {
        using Seconds = std::chrono::duration<double>;
        m_next += std::chrono::duration_cast<Clock::duration>(Seconds(length));
        const auto now = Clock::now();
        if (now <= m_next) {
            engine::WebRequest::SleepUntil(m_next);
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
