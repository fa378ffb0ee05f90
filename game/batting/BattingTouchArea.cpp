/*
 * Turns a touch into a swing of the bat, but only in batting mode and while the director is at
 * PitchingAndSwing.
 */
#include "game/batting/BattingTouchArea.h"

#include "game/batting/BatterController.h"
#include "game/batting/BattingController.h"
#include "game/batting/BattingDirector.h"

namespace game {

COMPONENT(BattingTouchArea)

void BattingTouchArea::OnTouch() {
    const auto& game = BattingController::I();
    const auto& director = BattingDirector::I();
    if (!game || !director || game->m_PlayMode != PLAY_MODE::batting) return;
    if (director->GetCurrentStateNo() != BattingState::PitchingAndSwing) return;
    // Without an animator there is no swing, since the test for idle can't be made.
    const Ref<Animator> batter = game->BatterController->AttachedAnimator();
    // Until the ball is released he stands idle.
    if (batter && !batter->State().Is("RightHandLayer.Idle")) game->BatterController->Swing();
}

}  // namespace game
