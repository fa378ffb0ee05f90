#pragma once

#include "game/ui/Ask.h"

namespace game {

/// What the title screens ask the server. The replies go into Prize::PrizeData.
struct PrizeUtil {
    static ServerAnswer DBRequestCategoryList();
    static ServerAnswer DBRequestPrizeList(int categoryID, int page);
    // These go on when the player has read that it is done.
    static Routine DBRequestPrizeSet(int achievementID);
    static Routine DBRequestPrizeRemove();
};

}  // namespace game
