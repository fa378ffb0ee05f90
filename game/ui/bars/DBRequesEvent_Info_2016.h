#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// The events that run now: EventInfoTopData reads the reply.
class DBRequesEvent_Info_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventinfo/top";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

}  // namespace game
