#pragma once

#include "game/Game.h"

namespace game {

/// How a pitch ended, as the batting modes hear it. The first twelve are those of BattingResult.
ENUM(EBATTING_RESULT, SP_HOMERUN = 0, HOMERUN, THREEBASE_HIT, TWOBASE_HIT, SINGLE_HIT, FOUL, WHIFF,
     STRIKE, BALL, OUT, DOUBLE_PLAY, TRIPLE_PLAY, BASEONBALLS, UNDECIDED)

/// The part of the field into which the ball went.
ENUM(EBATTING_RESULT_DIRECTION, LEFT = 1, CENTER, RIGHT)

}  // namespace game
