#pragma once

#include <utility>

#include "game/net/DBRequest.h"

/// Requests of the mascot's events. None has arguments.
namespace game::TobboEvent {

class DBRequestTobboEveRanking : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventmiracle/ranking";

    void run(ReplyCallback onResponse, ErrorCallback onError) {
        DBRequest::run(DBRequestId::UNKNOWN, REQUEST_URL, {}, std::move(onResponse),
                       std::move(onError));
    }
};

class DBRequestMiracleSlotRanking : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventmiracleslot/ranking";

    void run(ReplyCallback onResponse, ErrorCallback onError) {
        DBRequest::run(DBRequestId::UNKNOWN, REQUEST_URL, {}, std::move(onResponse),
                       std::move(onError));
    }
};

/// Starts the mascot's rush.
class DBRequestTobboEveFever : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventmiracle/fever";

    void run(ReplyCallback onResponse, ErrorCallback onError) {
        DBRequest::run(DBRequestId::MIRACLE_HR_FIVER, REQUEST_URL, {}, std::move(onResponse),
                       std::move(onError));
    }
};

}  // namespace game::TobboEvent
