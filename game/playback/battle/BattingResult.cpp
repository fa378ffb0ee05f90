/*
 * Logs a plate appearance and builds the three plain outs of an empty half.
 */
#include "game/playback/battle/BattingResult.h"

#include "game/app/Debug.h"

namespace game::Playback {

void BattingResult::Dump() const {
    Debug::Log("Order : {},Result : {},RunsBattedIn : {}", BattingOrder, ToText(Result),
               RunsBattedIn);
}

std::vector<BattingResult> BattingResult::CreateEmptyInning() {
    std::vector<BattingResult> outs(3);
    for (int i = 0; i < 3; ++i) {
        outs[i].Result = CommonDef::ResultType::Out;
        // OutCountAfter runs 1, 2, 3, so the last entry stands at three outs.
        outs[i].OutCountAfter = i + 1;
    }
    return outs;
}

}  // namespace game::Playback
