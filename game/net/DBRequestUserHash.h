#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// Asks for the key that encrypts this player's results: "uh".
class DBRequestUserHash : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/user/userhash";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::REQUEST_USER_HASH, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

}  // namespace game
