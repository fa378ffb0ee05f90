#pragma once

#include "game/Game.h"

namespace game {

/// How a pitch ended.
ENUM(BattingResult, SP_HOMERUN = 0, HOMERUN, THREEBASE_HIT, TWOBASE_HIT, SINGLE_HIT, FOUL, WHIFF,
     STRIKE, BALL, OUT, DOUBLE_PLAY, TRIPLE_PLAY, UNDECIDED)

}  // namespace game
