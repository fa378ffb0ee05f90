/*
 * Switches the light's challenge mode on and off, but changes the stadium's materials only when
 * the mode is turned on.
 */
#include "game/batting/FireBallModeController.h"

#include "game/batting/LightController.h"
#include "game/batting/StadiumController.h"

namespace game {

COMPONENT(FireBallModeController)

void FireBallModeController::SetFireBallMode(bool argIsFireBallMode) {
    m_LightController->SetChallengeMode(argIsFireBallMode);
    if (argIsFireBallMode) StadiumController::I()->SwitchMaterialsForChallenge();
}

}  // namespace game
