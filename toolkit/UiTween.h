#pragma once

#include "engine/core/World.h"
#include "engine/motion/Tween.h"
#include "toolkit/Delegate.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

/// What the tween components have in common. Set up in a layout and switched on when needed, or
/// started from code:
///
///     TweenAlpha::Start(m_Panel, 0.3f, 0);   // from where it is now; any earlier one ends
///
/// It runs while it is switched on, and switches itself off at its end. By default it goes on while
/// the game's time stands still.
class UiTween : public Component {
public:
    void OnEnable() override;
    void OnFrame() override;

    float seconds = 1;
    float delay = 0;  // before each start
    Easing easing = Easing::Linear;
    Loop loop = Loop::Once;
    bool realTime = true;

    /// Called each time it has ended, never for a loop.
    Delegates onFinish;

    // From where it stands now
    void Forward() { Play(true); }
    void Backward() { Play(false); }

    /// For a routine: co_await TweenAlpha::Start(m_Panel, 0.3f, 0).Ended();
    Wait Ended() const;

    /// To the beginning of its present direction: after Backward that is `to`.
    void ResetToBeginning();

    /// How far it is on the way from `from` to `to`, before easing.
    float Factor() const { return m_factor; }
    void SetFactor(float factor);

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("seconds, delay, easing, loop, realTime, onFinish", seconds, delay, easing,
                      loop, realTime, onFinish.Items());
    }

protected:
    /// Shows the value at this share of the way; it may lie outside of 0 to 1.
    virtual void Apply(float share) = 0;

    template <class T, class Value>
    static T& StartOn(Node& node, float seconds, Value to, Easing easing);

private:
    void Play(bool forward);
    void Finish();

    float m_factor = 0;
    float m_waited = 0;
    bool m_forward = true;
};

template <class T, class Value>
T& UiTween::StartOn(Node& node, float seconds, Value to, Easing easing) {
    const auto existing = node.Get<T>();
    T& tween = existing ? *existing : node.Add<T>();
    tween.SetEnabled(false);
    tween.onFinish.Clear();
    tween.from = tween.Now();
    tween.to = to;
    tween.seconds = seconds;
    tween.delay = 0;
    tween.easing = easing;
    tween.loop = Loop::Once;
    tween.m_forward = true;
    tween.SetFactor(seconds > 0 ? 0.0f : 1.0f);
    if (seconds > 0) tween.SetEnabled(true);
    return tween;
}

}  // namespace toolkit
