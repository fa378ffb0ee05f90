#pragma once

#include "game/app/SingletonComponent.h"
#include "game/events/panelpitching/PanelBoard.h"
#include "game/events/panelpitching/board/PanelUI.h"
#include "game/pitching/sling/actors/CourceLineUI.h"
#include "toolkit/TouchBox.h"

namespace game::Struckout {

/// The board under the player's finger. The ball goes where he lets go: to a panel, or between two
/// or four of them.
class BallCourseDecider : public SingletonComponent<BallCourseDecider> {
public:
    void OnBegin() override;

    /// Asks for a course. A finger that leaves the board takes its choice back.
    void Init(std::function<void(Vec2 course)> onDecided);
    void UpdatePanels(bool whetherShowBonusPanelHint);
    void Show() { Owner().SetActive(true); }
    void Hide();
    void HideTouchIcon() { m_TouchPositionBallIcon->SetActive(false); }
    void ShowBreakPanelPredict();
    /// Shows where the ball really goes.
    void UpdateBallCourse(Vec2 course);
    Vec3 TouchPosition() const { return m_TouchPositionBallIcon->Position(); }

    const Ref<PanelIndicator>& Indicator(int slot) const {
        return m_PanelIndicators.at(static_cast<size_t>(slot));
    }
    /// For lessons: only a part of the board can be touched, around a point of it.
    void SetTouchAreaForTutorial(Vec2 size, Vec2 centre);

    FIELDS(m_PanelIndicators, m_TouchArea, m_TouchPositionBallIcon)

private:
    INNER_ENUM(State, NOT_ACTIVATED = 0, ACTIVATED, IS_PRESSED, DECIDED)

    void OnPress(Node&, bool isDown);
    void OnDrag(Node&, Vec2) { FollowFinger(); }
    void FollowFinger();
    void ShowFrames(const std::vector<int>& slots);

    Ref<CourceLineUI> m_CourceLineUI;  // in the world
    std::vector<Ref<PanelIndicator>> m_PanelIndicators;
    Need<TouchBox> m_TouchArea;
    Need<Node> m_TouchPositionBallIcon;
    State m_State = State::NOT_ACTIVATED;
    int m_finger = 0;
    Vec2 m_decidedPoint{0};
    std::function<void(Vec2)> m_onDecided;
};

}  // namespace game::Struckout
