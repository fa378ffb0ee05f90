/*
 * Moves a factor between 0 and 1 while enabled and hands its eased value to Apply. Enabling starts
 * the delay again but keeps the factor, so a run goes on from where it stood. Without a loop it
 * disables itself at the end.
 */
#include "toolkit/UiTween.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Time.h"

namespace toolkit {

void UiTween::OnEnable() {
    m_waited = 0;
}

void UiTween::OnFrame() {
    float passed = realTime ? Time::RealDelta() : Time::Delta();
    if (m_waited < delay) {
        m_waited += passed;
        if (m_waited < delay) return;
        // What the frame has left after the delay counts: 0.25 waited of 0.2 leaves 0.05.
        passed = m_waited - delay;
    }
    const float step = seconds > 0 ? passed / seconds : 1;
    float factor = m_factor + (m_forward ? step : -step);
    if (loop == Loop::Repeat) {
        // 1.2 becomes 0.2; backwards, -0.2 becomes 0.8.
        factor -= std::floor(factor);
    } else if (loop == Loop::PingPong) {
        // 0 to 1 and back is a way of length 2.
        float way = m_forward ? factor : 2 - factor;
        // Forward to 1.1 turns round at 0.9; backward to -0.1 is a way of 2.1, so 0.1 and forward
        // again.
        way -= 2 * std::floor(way / 2);
        m_forward = way < 1;
        factor = m_forward ? way : 2 - way;
    } else if (factor >= 1 || factor <= 0) {
        // A forward run still at 0, as when no time has passed, is at a bound but not at its end.
        const bool ended = m_forward ? factor >= 1 : factor <= 0;
        SetFactor(std::clamp(factor, 0.0f, 1.0f));
        if (ended) Finish();
        return;
    }
    SetFactor(factor);
}

void UiTween::Play(bool forward) {
    m_forward = forward;
    if (Enabled())
        m_waited = 0;
    else
        SetEnabled(true);
}

Wait UiTween::Ended() const {
    return Until([tween = Ref(this)] { return !tween || !tween->Enabled(); });
}

void UiTween::ResetToBeginning() {
    m_waited = 0;
    SetFactor(m_forward ? 0.0f : 1.0f);
}

void UiTween::SetFactor(float factor) {
    m_factor = factor;
    Apply(Ease(easing, factor));
}

void UiTween::Finish() {
    SetEnabled(false);  // first: a handler may start it again
    onFinish(Owner());
}

}  // namespace toolkit
