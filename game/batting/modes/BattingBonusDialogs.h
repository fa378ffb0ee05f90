#pragma once

#include "game/ui/dialogs/InfomationDialog.h"

namespace game {

/// Before a bonus stage: 0 plays it.
class BonusChallengeDialog2016 : public TextDialog {};

class BonusSuccessDialog2016 : public InfomationDialog {};
class BonusFailureDialog2016 : public InfomationDialog {};

}  // namespace game
