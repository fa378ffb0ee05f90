#pragma once

#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

namespace game::MedalExchange {

/// What the cup's medals buy. Answered by a SOCMedalItem_Data, as the next one is.
using DBRequestRegularTournamentMedalItemList =
    RequestTo<Numbered<CheckedRequest, DBRequestId::SOC_MEDAL_ITEMLIST>,
              "/ajax/specialordercup/medalitemlist">;

/// Buys one.
using DBRequestRegularTournamentMedalExchange =
    RequestTo<Numbered<CheckedRequest, DBRequestId::SOC_MEDAL_EXCHANGE>,
              "/ajax/specialordercup/medalitemexchange", Arg<int, "key">>;

}  // namespace game::MedalExchange
