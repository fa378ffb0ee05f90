#pragma once

#include "game/batting/modes/BattingRetryDialog.h"

namespace game {

/// The player has too little stamina: with which item does he restore it? The callback gets 0 for
/// the light one, 1 for the other, -1 for neither.
class CureDialog : public BattingRetryDialog {};

}  // namespace game
