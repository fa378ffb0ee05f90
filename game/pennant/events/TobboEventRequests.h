#pragma once

#include "game/net/RequestTo.h"

/// Requests of the mascot's events. None has arguments.
namespace game::TobboEvent {

using DBRequestTobboEveRanking = RequestTo<DBRequest, "/ajax/eventmiracle/ranking">;
using DBRequestMiracleSlotRanking = RequestTo<DBRequest, "/ajax/eventmiracleslot/ranking">;
/// Starts the mascot's rush.
using DBRequestTobboEveFever =
    RequestTo<RequestWith<DBRequestId::MIRACLE_HR_FIVER>, "/ajax/eventmiracle/fever">;

}  // namespace game::TobboEvent
