#pragma once

#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

namespace game::MedalExchange {

/// What the cup's medals buy. Answered by a SOCMedalItem_Data, as the next one is.
using DBRequestRegularTournamentMedalItemList =
    RequestTo<RequestWith<DBRequestId::SOC_MEDAL_ITEMLIST, CheckedRequest>,
              "/ajax/specialordercup/medalitemlist">;

/// Buys one.
using DBRequestRegularTournamentMedalExchange =
    RequestTo<RequestWith<DBRequestId::SOC_MEDAL_EXCHANGE, CheckedRequest>,
              "/ajax/specialordercup/medalitemexchange", Arg<int, "key">>;

}  // namespace game::MedalExchange
