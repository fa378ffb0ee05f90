#pragma once

#include <cstdint>
#include <string>

#include "game/net/DBRequest.h"

/// What the list of challenges asks the game server, beside DBRequest_ChallengeTop_2016.
namespace game {

class DBRequest_ChallengeInfo_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/dailyChallenge/list";

    void run(ReplyCallback onResponse, ErrorCallback onError) {
        DBRequest::run(DBRequestId::CHALLENGE_INFO, REQUEST_URL, {}, std::move(onResponse),
                       std::move(onError));
    }
};

/// Claims the reward of one challenge.
class DBRequest_GetChallengeIncentive_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/dailychallenge/receipt";

    void run(int64_t id, ReplyCallback onResponse, ErrorCallback onError) {
        DBRequest::run(DBRequestId::CHALLENGE_RECEIPT, REQUEST_URL, {{"ucid", std::to_string(id)}},
                       std::move(onResponse), std::move(onError));
    }
};

/// The same for several: "11,12".
class DBRequest_GetChallengeMultiReceipt_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/dailychallenge/receiptall";

    void run(std::string ids, ReplyCallback onResponse, ErrorCallback onError) {
        DBRequest::run(DBRequestId::CHALLENGE_RECEIPT, REQUEST_URL, {{"ucid", std::move(ids)}},
                       std::move(onResponse), std::move(onError));
    }
};

}  // namespace game
