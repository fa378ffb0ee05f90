#pragma once

#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

namespace game::Prize {

using DBRequestPrizeBase = RequestWith<DBRequestId::LEAGUE, CheckedRequest>;

using DBRequestPrizeCategoryList = RequestTo<DBRequestPrizeBase, "/ajax/achievement/top">;

/// Pages count from 0.
using DBRequestPrizeList =
    RequestTo<DBRequestPrizeBase, "/ajax/achievement/list", Arg<int, "category">, Arg<int, "page">>;

using DBRequestPrizeSet =
    RequestTo<DBRequestPrizeBase, "/ajax/achievement/set", Arg<int, "achievementId">>;

using DBRequestPrizeRemove = RequestTo<DBRequestPrizeBase, "/ajax/achievement/unset">;

}  // namespace game::Prize
