/*
 * Turns a finger on the touch area into a course for the ball and reports it once through the
 * callback given to Init(). Init() arms the board, a press starts the choice, dragging moves it
 * and letting go decides it; leaving the area arms it again. The chosen point drives the ball
 * icon, the predicted line and the frames, which are kept alike on the indicators here and on the
 * wall of StruckoutModel.
 */
#include "game/events/panelpitching/board/BallCourseDecider.h"

#include <algorithm>

#include "game/events/panelpitching/StruckoutManager.h"
#include "game/events/panelpitching/board/StruckoutModel.h"
#include "game/events/panelpitching/pitch/StruckoutPitcherModel.h"
#include "game/pitching/sling/SlingPitchingUtil.h"
#include "toolkit/Picker.h"
#include "toolkit/TouchListener.h"

namespace game::Struckout {

COMPONENT(BallCourseDecider)

void BallCourseDecider::OnBegin() {
    m_CourceLineUI = World::FindType<CourceLineUI>();
    auto& touches = TouchListener::Of(m_TouchArea->Owner());
    touches.onPress.Add(this, &BallCourseDecider::OnPress);
    touches.onDrag.Add(this, &BallCourseDecider::OnDrag);
    // Hide() uses m_CourceLineUI, so it must come after the lookup above.
    Hide();
}

void BallCourseDecider::Init(std::function<void(Vec2)> onDecided) {
    m_onDecided = std::move(onDecided);
    UpdatePanels(true);
    HideTouchIcon();
    m_CourceLineUI->HideLine();
    m_State = State::ACTIVATED;
    Show();
}

void BallCourseDecider::Hide() {
    HideTouchIcon();
    m_CourceLineUI->HideLine();
    StruckoutModel::I()->ShowFrames({});
    Owner().SetActive(false);
}

void BallCourseDecider::UpdatePanels(bool whetherShowBonusPanelHint) {
    const StruckoutManager& game = *StruckoutManager::I();
    const auto panels = game.GetStruckoutPanelDatas();
    const auto& sizes = StruckoutManager::I()->Status().KindToPanelSize;
    for (size_t i = 0; i < std::min(panels.size(), m_PanelIndicators.size()); ++i) {
        const PanelData& panel = panels[i];
        // A special panel is a bonus only for a pitcher who has its attribute, so the hint can
        // change with each pitcher.
        const bool isBonus = panel.SpecialKind != SpecialPanelKind::NORMAL &&
                             game.CurrentPitcherData().WhetherHaveAttribute(panel.SpecialKind);
        m_PanelIndicators[i]->SetUp(panel, PanelBoard::SizeOf(panel.Kind, sizes),
                                    isBonus && whetherShowBonusPanelHint);
    }
    // SetUp() has already taken the frame off each indicator; this does the same for the wall.
    StruckoutModel::I()->ShowFrames({});
}

void BallCourseDecider::SetTouchAreaForTutorial(Vec2 size, Vec2 centre) {
    m_isDragEnabled = false;
    m_TouchArea->SetSize(Vec3(size, 0));
    m_TouchArea->Owner().SetLocalPosition(Vec3(centre, 0));
}

// Fingers

void BallCourseDecider::OnPress(Node&, bool isDown) {
    const Press& press = World::Get<Picker>().Current();
    if (isDown && m_State == State::ACTIVATED) {
        m_State = State::IS_PRESSED;
        // Remembered so that a second finger can neither move the choice nor decide it.
        m_finger = press.finger;
        FollowFinger();
    } else if (!isDown && m_State == State::IS_PRESSED && press.finger == m_finger) {
        if (m_isDragEnabled) FollowFinger();
        // FollowFinger() may just have found the finger outside the area and taken the choice
        // back; then nothing is decided.
        if (m_State != State::IS_PRESSED) return;
        // From here on presses and drags have no effect until Init() arms the board again.
        m_State = State::DECIDED;
        m_onDecided(m_decidedPoint);
    }
}

void BallCourseDecider::FollowFinger() {
    const Press& press = World::Get<Picker>().Current();
    if (m_State != State::IS_PRESSED || press.finger != m_finger) return;
    const Node& area = m_TouchArea->Owner();
    // A screen point needs a depth to become a world point. That of the area itself puts the
    // finger on the area's plane.
    const float depth = press.camera->WorldToScreen(area.Position()).z;
    const Vec2 inArea = area.ToLocal(press.camera->ScreenToWorld(Vec3(press.position, depth)));
    // The point is measured from the centre, so its double is compared with the full size: in an
    // area 300 wide, x = -160 gives 320 and lies outside.
    const Vec2 distance = glm::abs(inArea) * 2.0f;
    if (distance.x > m_TouchArea->Size().x || distance.y > m_TouchArea->Size().y) {
        // Sliding back in is not enough after this, since only IS_PRESSED follows the finger. It
        // takes a new press.
        m_State = State::ACTIVATED;
        HideTouchIcon();
        m_CourceLineUI->HideLine();
        return ShowFrames({});
    }
    // The area may have been moved off the centre by SetTouchAreaForTutorial(); adding its
    // position turns the point into one of the board before it is snapped.
    m_decidedPoint = PanelBoard::CourseOf(PanelBoard::Snap(inArea + Vec2(area.LocalPosition())));
    UpdateBallCourse(m_decidedPoint);
    ShowFrames(StruckoutManager::I()->GetDestroyedPanelIndexs(m_decidedPoint));
}

// What it shows

void BallCourseDecider::UpdateBallCourse(Vec2 course) {
    m_TouchPositionBallIcon->SetActive(true);
    m_TouchPositionBallIcon->SetLocalPosition(Vec3(PanelBoard::PlaceOf(course), 0));
    const Vec3 release = StruckoutPitcherModel::I()->GetBallReleasePoint();
    const Vec3 impact = StruckoutModel::I()->MappingPos01ToStruckout(course);
    const bool isLeftHand = StruckoutManager::I()->IsLeftHand();
    // The line is drawn as a straight ball whatever will be thrown. The lambda holds copies, so it
    // doesn't depend on this call's variables.
    m_CourceLineUI->ShowLine([=](float rate) {
        return SlingPitchingUtil::Ball::GetBallPosition(EPITCHTYPE::STRAIGHT, isLeftHand, release,
                                                        impact, rate);
    });
}

void BallCourseDecider::ShowBreakPanelPredict() {
    ShowFrames(StruckoutManager::I()->Status().WillBeDestroyedPanelIndexs);
}

void BallCourseDecider::ShowFrames(const std::vector<int>& slots) {
    for (int i = 0; i < static_cast<int>(m_PanelIndicators.size()); ++i) {
        // Slots that are not in the list lose their frame, so an empty list clears the board.
        Indicator(i)->ShowPanelFrame(std::ranges::count(slots, i) > 0);
    }
    StruckoutModel::I()->ShowFrames(slots);
}

}  // namespace game::Struckout
