/*
 * Hands the mode to the lights both ways, but has the stadium switch its materials only when
 * turning on. m_LightController must be set.
 */
#include "game/play/stadium/FireBallModeController.h"

#include "game/play/stadium/LightController.h"
#include "game/play/stadium/StadiumController.h"

namespace game {

COMPONENT(FireBallModeController)

void FireBallModeController::SetFireBallMode(bool argIsFireBallMode) {
    m_LightController->SetChallengeMode(argIsFireBallMode);
    if (argIsFireBallMode) StadiumController::I()->SwitchMaterialsForChallenge();
}

}  // namespace game
