/*
 * Takes the time left from the wall clock in every frame instead of adding up frames, and compares
 * it with the previous frame's to report seconds and the end.
 */
#include "game/app/CountDownTimer.h"

#include "engine/data/Date.h"

namespace game {

COMPONENT(CountDownTimer)

void CountDownTimer::OnBegin() {
    m_RemainingTimeBefore1Flame = Longest;
}

void CountDownTimer::OnFrame() {
    m_RemainingTime = m_TimeLimit - Date::Now();
    if (m_RemainingTime < 0) {
        if (!m_OnTimeUppedCallback) return;
        m_RemainingTimeBefore1Flame = Longest;
        // Emptied before it runs, so the callback can set its successor.
        std::exchange(m_OnTimeUppedCallback, nullptr)();
        return;
    }
    // From 90 to 89 this compares 30 with 29 and reports; from 60 to 59 it compares 0 with 59 and
    // doesn't.
    const bool secondWentDown = m_RemainingTimeBefore1Flame % 60 > m_RemainingTime % 60;
    m_RemainingTimeBefore1Flame = m_RemainingTime;
    const auto callback = m_OnUpdateSecondCallback;  // it may take itself away
    if (secondWentDown && callback) callback(m_RemainingTime);
}

}  // namespace game
