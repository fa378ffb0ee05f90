#pragma once

#include <cstdint>
#include <functional>

#include "game/Game.h"

namespace game {

/// Counts down to a moment on the wall clock, in seconds.
class CountDownTimer : public Component {
public:
    void OnBegin() override;
    void OnFrame() override;

    void SetTimeLimit(int64_t unixTime) { m_TimeLimit = unixTime; }
    int64_t GetRemainingTime() const { return m_RemainingTime; }  // below 0 once it is over

    /// When the displayed second goes down within its minute. Not from 1:00 to 0:59.
    void SetOnUpdateSecondCallback(std::function<void(int64_t remaining)> action) {
        m_OnUpdateSecondCallback = std::move(action);
    }
    void RemoveOnUpdateSecondCallback() { m_OnUpdateSecondCallback = nullptr; }
    /// Once, when the time is up.
    void SetOnTimeUppedCallback(std::function<void()> action) {
        m_OnTimeUppedCallback = std::move(action);
    }
    void RemoveOnTimeUppedCallback() { m_OnTimeUppedCallback = nullptr; }

private:
    static constexpr int64_t Longest = 922337203685;  // the clock's longest span; shows 5 seconds

    int64_t m_TimeLimit = 0;
    int64_t m_RemainingTime = 0;
    int64_t m_RemainingTimeBefore1Flame = 0;
    std::function<void(int64_t)> m_OnUpdateSecondCallback;
    std::function<void()> m_OnTimeUppedCallback;
};

}  // namespace game
