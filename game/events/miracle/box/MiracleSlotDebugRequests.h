#pragma once

#include "game/events/miracle/MascotRequest.h"

/// Requests of the slot event for developers.
namespace game::MiracleSlot {

inline constexpr char StatusUrl[] = "/ajax/eventmiracleslot-develop/view-eventstatus";
inline constexpr char RouteUrl[] = "/ajax/eventmiracleslot-develop/view-route";
inline constexpr char ResetUrl[] = "/ajax/eventmiracleslot-develop/reset-eventdata";
inline constexpr char AddPointUrl[] = "/ajax/eventmiracleslot-develop/add-eventpoint";
inline constexpr char ModeChangeUrl[] = "/ajax/eventmiracleslot-develop/force-modechange";

using DBRequestEventMiracleSlotDebug_Status = MascotRequest<StatusUrl>;
using DBRequestEventMiracleSlotDebug_Route = MascotRequest<RouteUrl>;
using DBRequestEventMiracleSlotDebug_Reset = MascotRequest<ResetUrl>;
using DBRequestEventMiracleSlotDebug_AddPoint = MascotRequest<AddPointUrl>;  // "point"
using DBRequestEventMiracleSlotDebug_ModeChange =
    MascotRequest<ModeChangeUrl>;  // "type": 1, 2 rush

}  // namespace game::MiracleSlot
