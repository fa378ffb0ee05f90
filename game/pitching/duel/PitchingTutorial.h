#pragma once

#include "game/Game.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

/// A first pitch, led by the pages of a tutorial: a finger shows what to do, and does it.
class PitchingTutorial : public Component {
public:
    void Set();
    const UtilTutorial::PageActions& CallbackList() const { return m_CallbackList; }

    FIELDS(m_Fade, m_PitcherClip, m_BatterClip, m_Finger, m_Arrow)

private:
    void Touch();
    void Swipe();
    void TouchUp();
    void Pitching();
    void Point(bool isShown, Vec3 arrow, float turn);

    Need<Node> m_Fade, m_PitcherClip, m_BatterClip;  // dims all but these two
    Need<Node> m_Finger, m_Arrow;
    UtilTutorial::PageActions m_CallbackList;
    Vec2 m_TouchPoint{0};  // pixels
};

}  // namespace game
