#pragma once

#include <utility>

#include "game/events/miracle/MascotRequest.h"

/// Requests of the medal boxes, see BoxData. Each names its event.
namespace game::MiracleSlot {

template <Letters PATH>
using EventLottery2Request = RequestTo<MascotRequest, PATH, Arg<int, "eventType">>;

/// Event 0 is left out: the server then takes the one that runs.
class DBRequestEventLottery2Top : public MascotRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventlottery2/top";

    void run(int eventType, ReplyCallback onResponse, ErrorCallback onError) {
        Args arguments;
        if (eventType != 0) arguments["eventType"] = eventType;
        DBRequest::run(REQUEST_URL, std::move(arguments), std::move(onResponse),
                       std::move(onError));
    }
};

/// Draws 1 or 10 prizes.
using DBRequestEventLottery2Lottery = RequestTo<MascotRequest, "/ajax/eventlottery2/lottery",
                                                Arg<int, "count">, Arg<int, "eventType">>;

/// What has still to be shown: stamps, the next box.
using DBRequestEventLottery2CheckAnimation =
    EventLottery2Request<"/ajax/eventlottery2/check-animation">;
/// All prizes of the player's box.
using DBRequestEventLottery2IncentiveLIst =
    EventLottery2Request<"/ajax/eventlottery2/incentivelist">;
/// Rewards for medals that he has reached.
using DBRequestEventLottery2GetStepIncentive =
    EventLottery2Request<"/ajax/eventlottery2/get-stepincentive">;

// For developers: the next box; all boxes as they were at first

using DBRequestEventLottery2Develop_ForceBoxChange =
    EventLottery2Request<"/ajax/eventlottery2-develop/force-boxchange">;
using DBRequestEventLottery2Develop_ResetEventData =
    EventLottery2Request<"/ajax/eventlottery2-develop/reset-eventdata">;

}  // namespace game::MiracleSlot
