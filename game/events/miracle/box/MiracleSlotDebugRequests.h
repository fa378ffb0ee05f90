#pragma once

#include <utility>

#include "game/net/DBRequest.h"

/// Requests of the slot event for developers.
namespace game::MiracleSlot {

template <const char* Path>
class DebugRequest : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = Path;

    void run(Args arguments, ReplyCallback onResponse, ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, Path, std::move(arguments), std::move(onResponse),
                       std::move(onError));
    }
};

inline constexpr char StatusUrl[] = "/ajax/eventmiracleslot-develop/view-eventstatus";
inline constexpr char RouteUrl[] = "/ajax/eventmiracleslot-develop/view-route";
inline constexpr char ResetUrl[] = "/ajax/eventmiracleslot-develop/reset-eventdata";
inline constexpr char AddPointUrl[] = "/ajax/eventmiracleslot-develop/add-eventpoint";
inline constexpr char ModeChangeUrl[] = "/ajax/eventmiracleslot-develop/force-modechange";

using DBRequestEventMiracleSlotDebug_Status = DebugRequest<StatusUrl>;
using DBRequestEventMiracleSlotDebug_Route = DebugRequest<RouteUrl>;
using DBRequestEventMiracleSlotDebug_Reset = DebugRequest<ResetUrl>;
using DBRequestEventMiracleSlotDebug_AddPoint = DebugRequest<AddPointUrl>;      // "point"
using DBRequestEventMiracleSlotDebug_ModeChange = DebugRequest<ModeChangeUrl>;  // "type": 1, 2 rush

}  // namespace game::MiracleSlot
