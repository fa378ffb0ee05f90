/*
 * Applies COMPONENT to the three bonus dialogs, which add nothing to their base classes.
 */
#include "game/batting/modes/BattingBonusDialogs.h"

namespace game {

COMPONENT(BonusChallengeDialog2016)
COMPONENT(BonusSuccessDialog2016)
COMPONENT(BonusFailureDialog2016)

}  // namespace game
