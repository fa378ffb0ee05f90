#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// Puts the key that was won into a slot, in place of the one that is there.
class DBRequestEventWorld_GetKey : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/challengeworld2016/getkey";

    void run(int slot, ReplyCallback onReply, ErrorCallback onError) {  // from 0
        DBRequest::run(REQUEST_URL, {{"slot", slot + 1}}, std::move(onReply), std::move(onError));
    }
};

}  // namespace game
