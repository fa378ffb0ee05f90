/*
 * Shows the picture of one result and moves the menus to where the strike zone appears on screen.
 */
#include "game/pitching/duel/PitchingResultUI.h"

namespace game {

COMPONENT(PitchingResultUI)
COMPONENT(PitchingUIPositionAdjuster)

void PitchingResultUI::ShowHide(EBATTING_RESULT eResult, Action callback) {
    for (size_t i = 0; i < m_Sprite.size(); ++i) {
        // A result without a picture still switches the others off.
        if (m_Sprite[i]) m_Sprite[i]->SetEnabled(i == static_cast<size_t>(eResult));
    }
    PlayAnimationByEndName("InOutForPitching", std::move(callback));
}

void PitchingUIPositionAdjuster::AdjsutUIPosition() {
    const Vec3 pixels = m_MainCamera->WorldToScreen(m_StrikeZoneCenterPosition->Position());
    const Vec3 place = m_UICamera->ScreenToWorld({pixels.x, pixels.y, 1});
    // Depth is left out, so both nodes keep their own and move by the same step.
    const Vec3 way(Vec2(place - m_BallUI->Position()), 0);
    m_BallUI->SetPosition(m_BallUI->Position() + way);
    if (m_TutorialClip) m_TutorialClip->SetPosition(m_TutorialClip->Position() + way);
}

}  // namespace game
