#pragma once

#include "game/events/miracle/MascotRequest.h"

/// Requests of the slot event for developers.
namespace game::MiracleSlot {

using DBRequestEventMiracleSlotDebug_Status =
    RequestTo<MascotRequest, "/ajax/eventmiracleslot-develop/view-eventstatus">;
using DBRequestEventMiracleSlotDebug_Route =
    RequestTo<MascotRequest, "/ajax/eventmiracleslot-develop/view-route">;
using DBRequestEventMiracleSlotDebug_Reset =
    RequestTo<MascotRequest, "/ajax/eventmiracleslot-develop/reset-eventdata">;
using DBRequestEventMiracleSlotDebug_AddPoint =
    RequestTo<MascotRequest, "/ajax/eventmiracleslot-develop/add-eventpoint",
              Arg<int64_t, "point">>;
/// 1: the usual mode, 2: the rush.
using DBRequestEventMiracleSlotDebug_ModeChange =
    RequestTo<MascotRequest, "/ajax/eventmiracleslot-develop/force-modechange", Arg<int, "type">>;

}  // namespace game::MiracleSlot
