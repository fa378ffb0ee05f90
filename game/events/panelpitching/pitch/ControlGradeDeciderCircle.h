#pragma once

#include "game/app/SingletonComponent.h"
#include "game/events/panelpitching/StruckoutData.h"
#include "game/events/panelpitching/pitch/DonutRenderer.h"
#include "game/ui/widgets/CircleRenderer.h"
#include "toolkit/TouchBox.h"

namespace game::Struckout {

/// A circle closes around the ball, again and again. A tap on the lower half of the screen stops
/// it: the nearer it is, the better the control. The upper half takes the course back.
class ControlGradeDeciderCircle : public SingletonComponent<ControlGradeDeciderCircle> {
public:
    using OnResultDecided = std::function<void(ControlGrade)>;

    void OnFrame() override;

    /// Wider rings for a better pitcher.
    void SetParameterStage(int stage);
    void SetCloseSpeedStage(int stage) {
        m_closePeriod = std::max(0.4f, 0.95f - 0.05f * static_cast<float>(stage));
    }
    void Show(Vec3 place, OnResultDecided onDecided);
    void Hide();

    // For lessons: it stops by itself, near the ball, and waits for the push.

    void ShowForTutorial(Vec3 place, std::function<void()> onStop);
    void PushForTutorial(OnResultDecided onDecided);

    ControlGrade GetCurrentGrade() const;

    FIELDS(m_GreatRange, m_PerfectRange, m_Index, m_IndexSupport, m_OkButton, m_CancelButton,
           m_BallRangeRadius, m_WholeRangeRadius)

protected:
    void Initialize() override;

private:
    INNER_ENUM(State, NOT_ACTIVATE = 0, CIRCLE_SHOWING, CIRCLE_CLOSING, STOP_FOR_TUTORIAL, DECIDED)

    static constexpr float ShowPeriod = 0.35f;  // seconds
    static constexpr float StopRadius = 20;     // in lessons

    bool IsOpen() const;
    void OnPressOK(Node&, bool isDown);
    void OnPressCancel(Node&, bool isDown);
    void Decide(ControlGrade grade);
    void ShowRanges(bool isShown);
    void MoveIndex();
    void PlayAnimation();

    Need<DonutRenderer> m_GreatRange, m_PerfectRange;
    Need<CircleRenderer> m_Index;         // the one that closes
    Need<CircleRenderer> m_IndexSupport;  // spreads from it when it is stopped
    Need<TouchBox> m_OkButton, m_CancelButton;
    float m_BallRangeRadius = 16;
    float m_WholeRangeRadius = 200;

    float m_perfectWidth = 0, m_greatWidth = 0;
    float m_closePeriod = 0.95f;
    float m_time = 0;       // since the state began
    bool m_isFirst = true;  // the first circle can't be stopped before it closes
    State m_State = State::NOT_ACTIVATE;
    OnResultDecided m_onDecided;
    std::function<void()> m_OnStopForTutorial;
};

}  // namespace game::Struckout
