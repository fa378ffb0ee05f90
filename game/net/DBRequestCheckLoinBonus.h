#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// Asks whether a login bonus waits. CheckLoginBonusData reads the reply.
class DBRequestCheckLoinBonus : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/information/loginbonuscheck";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::PENNANT_2016, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

}  // namespace game
