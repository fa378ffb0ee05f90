/*
 * Turns a batting result into the number that the normal play request sends.
 */
#pragma once

#include "game/play/ball/EBATTING_RESULT.h"

namespace game {

struct BattingUtil {
    /// The number by which the server knows a result.
    static int ConvertBattingResult(EBATTING_RESULT result) {
        switch (result) {
            // Both home runs share 3, so the number doesn't tell them apart.
            case EBATTING_RESULT::SP_HOMERUN:
            case EBATTING_RESULT::HOMERUN:
                return 3;
            case EBATTING_RESULT::THREEBASE_HIT:
                return 6;
            case EBATTING_RESULT::TWOBASE_HIT:
                return 5;
            case EBATTING_RESULT::SINGLE_HIT:
                return 2;
            case EBATTING_RESULT::FOUL:
                return 1;
            // A whiff, a strike and whatever else isn't listed become 0, while a foul is 1.
            default:
                return 0;
        }
    }
};

}  // namespace game
