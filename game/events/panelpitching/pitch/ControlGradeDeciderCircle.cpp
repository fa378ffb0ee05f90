/*
 * Shrinks a circle toward the ball and turns the radius at which it is stopped into a grade. Show
 * builds the rings and resets the state, OnFrame alternates between fading in and closing, and a
 * press or a lesson's push ends in Decide, which halts the circle and calls back with the grade.
 * The ring widths must be set before Show, which reads them once.
 */
#include "game/events/panelpitching/pitch/ControlGradeDeciderCircle.h"

#include <algorithm>
#include <cmath>

#include "engine/motion/Tween.h"
#include "game/app/ApplicationManager.h"
#include "toolkit/TouchListener.h"
#include "toolkit/UiRoot.h"

namespace game::Struckout {

COMPONENT(ControlGradeDeciderCircle)

void ControlGradeDeciderCircle::Initialize() {
    constexpr float wide = 2000;
    const auto half = static_cast<float>(UiRoot::Of(Owner())->ActiveHeight()) / 2;
    // The two boxes meet at 0: with a height of 1000, half is 500 and the centres lie at -250 and
    // 250.
    const auto place = [half](TouchBox& box, float side) {
        box.SetSize({wide, half, 0});
        box.SetCentre({0, side * half / 2, 0});
    };
    place(*m_OkButton, -1);
    place(*m_CancelButton, 1);
    TouchListener::Of(m_OkButton->Owner()).onPress.Add(this, &ControlGradeDeciderCircle::OnPressOK);
    TouchListener::Of(m_CancelButton->Owner())
        .onPress.Add(this, &ControlGradeDeciderCircle::OnPressCancel);
    Hide();
}

void ControlGradeDeciderCircle::Hide() {
    for (const auto& button : {m_OkButton, m_CancelButton}) button->Owner().SetActive(false);
    m_State = State::NOT_ACTIVATE;
    Owner().SetActive(false);
}

void ControlGradeDeciderCircle::SetParameterStage(int stage) {
    constexpr std::array<float, 5> perfect{0, 0.03f, 0.12f, 0.3f, 0.3f};
    constexpr std::array<float, 5> great{0, 0.2f, 0.3f, 0.3f, 0.3f};
    // A stage outside 1 to 4 takes entry 0, which gives both rings no width. At stage 2 and a
    // whole radius of 200, perfect is 24 wide and great 60.
    const auto place = static_cast<size_t>(stage >= 1 && stage <= 4 ? stage : 0);
    m_perfectWidth = std::nearbyint(m_WholeRangeRadius * perfect[place]);
    m_greatWidth = std::nearbyint(m_WholeRangeRadius * great[place]);
}

void ControlGradeDeciderCircle::Show(Vec3 place, OnResultDecided onDecided) {
    m_onDecided = std::move(onDecided);
    // A stop left over from a lesson would halt this circle too.
    m_OnStopForTutorial = nullptr;
    const float perfect = m_BallRangeRadius + m_perfectWidth;
    m_PerfectRange->SetRadii(m_BallRangeRadius, perfect);
    m_GreatRange->SetRadii(perfect, perfect + m_greatWidth);
    Owner().SetPosition(place);
    Owner().SetActive(true);
    ShowRanges(true);
    for (const auto& button : {m_OkButton, m_CancelButton}) button->Owner().SetActive(true);
    m_IndexSupport->Owner().SetActive(false);
    m_State = State::CIRCLE_SHOWING;
    m_isFirst = true;
    m_time = 0;
    // Places the circle at full radius and alpha 0 now, so that nothing of its last run is seen
    // before the next frame.
    MoveIndex();
}

void ControlGradeDeciderCircle::ShowForTutorial(Vec3 place, std::function<void()> onStop) {
    Show(place, nullptr);
    // Set after Show, because Show clears it.
    m_OnStopForTutorial = std::move(onStop);
}

void ControlGradeDeciderCircle::OnFrame() {
    m_time += Time::Delta();
    if (m_State == State::CIRCLE_SHOWING && m_time >= ShowPeriod) {
        m_State = State::CIRCLE_CLOSING;
        m_isFirst = false;
        // The surplus counts toward the closing: a showing that ends at 0.36 s starts it at 0.01
        // s.
        m_time -= ShowPeriod;
    } else if (m_State == State::CIRCLE_CLOSING && m_time >= m_closePeriod) {
        m_State = State::CIRCLE_SHOWING;
        m_time = 0;
    }
    if (m_State == State::CIRCLE_SHOWING || m_State == State::CIRCLE_CLOSING) MoveIndex();
}

void ControlGradeDeciderCircle::MoveIndex() {
    constexpr float thin = 4, thick = 12;
    const bool isClosing = m_State == State::CIRCLE_CLOSING;
    // Halfway through the closing, part is 0.5: a radius of 100 out of 200, and a width of 8.
    const float part = isClosing ? 1 - m_time / m_closePeriod : 1;
    m_Index->SetRadius(part * m_WholeRangeRadius);
    m_Index->SetWidth(std::lerp(thin, thick, part));
    m_Index->SetAlpha(isClosing ? 1 : std::min(m_time / ShowPeriod, 1.0f));
    if (!isClosing || !m_OnStopForTutorial || m_Index->GetRadius() >= StopRadius) return;
    m_Index->SetRadius(StopRadius);
    // The state changes before the call, so that a callback which shows the circle again isn't
    // overruled afterwards.
    m_State = State::STOP_FOR_TUTORIAL;
    m_OnStopForTutorial();
}

// The tap

bool ControlGradeDeciderCircle::IsOpen() const {
    const bool isRunning = m_State == State::CIRCLE_SHOWING || m_State == State::CIRCLE_CLOSING;
    return isRunning && m_onDecided;
}

void ControlGradeDeciderCircle::OnPressOK(Node&, bool isDown) {
    // In later showings a tap does count, but at full radius, which is GOOD with the default
    // sizes.
    if (isDown && IsOpen() && !m_isFirst) Decide(GetCurrentGrade());
}

void ControlGradeDeciderCircle::OnPressCancel(Node&, bool isDown) {
    if (isDown && IsOpen()) Decide(ControlGrade::CANCELED);
}

void ControlGradeDeciderCircle::PushForTutorial(OnResultDecided onDecided) {
    m_onDecided = std::move(onDecided);
    // Goes past IsOpen, which would refuse a circle that has stopped for a lesson.
    Decide(GetCurrentGrade());
}

void ControlGradeDeciderCircle::Decide(ControlGrade grade) {
    // From here IsOpen is false, so a second press can't decide again, not even during the
    // callback.
    m_State = State::DECIDED;
    ShowRanges(false);  // the grade takes their place
    if (grade != ControlGrade::CANCELED) PlayAnimation();
    m_onDecided(grade);
}

void ControlGradeDeciderCircle::ShowRanges(bool isShown) {
    m_GreatRange->Owner().SetActive(isShown);
    m_PerfectRange->Owner().SetActive(isShown);
}

ControlGrade ControlGradeDeciderCircle::GetCurrentGrade() const {
    float radius = m_Index->GetRadius();
    if (m_State == State::CIRCLE_CLOSING) {
        // On the average a touch is heard half a frame late. The widths reckon with usual frames.
        const float late = (Time::Delta() - 1.0f / ApplicationManager::FrameRate) / 2;
        radius -= std::max(late, 0.0f) / m_closePeriod * m_WholeRangeRadius;
    }
    // With a ball radius of 16 and widths of 6 and 40, a radius below 22 is PERFECT, below 62
    // GREAT, and the rest GOOD. An edge itself belongs to the worse grade.
    const float perfect = m_BallRangeRadius + m_perfectWidth;
    if (radius < perfect) return ControlGrade::PERFECT;
    return radius < perfect + m_greatWidth ? ControlGrade::GREAT : ControlGrade::GOOD;
}

void ControlGradeDeciderCircle::PlayAnimation() {
    // At least 40, so that the spreading circle can be seen even after a stop close to the ball;
    // it grows to twice this while it fades.
    const float radius = std::max(m_Index->GetRadius(), 2 * StopRadius);
    m_IndexSupport->Owner().SetActive(true);
    Tween::Value(*m_IndexSupport, 0, 1,
                 [this, radius](float part) {
                     m_IndexSupport->SetRadius(radius * (1 + part));
                     m_IndexSupport->SetAlpha(1 - part);
                 },
                 {.seconds = 0.4f, .easing = Easing::QuadOut});
}

}  // namespace game::Struckout
