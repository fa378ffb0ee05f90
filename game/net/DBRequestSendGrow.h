#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// Gives out the points of a level-up.
class DBRequestSendGrow : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/user/grow";

    /// So many for stamina, so many for cost.
    void run(int act, int atk, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::SEND_GROW, REQUEST_URL, {{"act", act}, {"atk", atk}},
                       std::move(onReply), std::move(onError));
    }
};

}  // namespace game
