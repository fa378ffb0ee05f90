#pragma once

#include <cstdint>
#include <string>

#include "game/ui/CheckedRequest.h"

/// What the list of challenges asks the game server, beside DBRequest_ChallengeTop_2016.
namespace game {

class DBRequest_ChallengeInfo_2016 : public CheckedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/dailyChallenge/list";

    DBRequest_ChallengeInfo_2016() : CheckedRequest(DBRequestId::CHALLENGE_INFO) {}
    void run(Reply onResponse, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {}, std::move(onResponse), std::move(onError));
    }
};

/// Claims the reward of one challenge.
class DBRequest_GetChallengeIncentive_2016 : public CheckedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/dailychallenge/receipt";

    DBRequest_GetChallengeIncentive_2016() : CheckedRequest(DBRequestId::CHALLENGE_RECEIPT) {}
    void run(int64_t id, Reply onResponse, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {{"ucid", std::to_string(id)}}, std::move(onResponse),
                            std::move(onError));
    }
};

/// The same for several: "11,12".
class DBRequest_GetChallengeMultiReceipt_2016 : public CheckedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/dailychallenge/receiptall";

    DBRequest_GetChallengeMultiReceipt_2016() : CheckedRequest(DBRequestId::CHALLENGE_RECEIPT) {}
    void run(std::string ids, Reply onResponse, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {{"ucid", std::move(ids)}}, std::move(onResponse),
                            std::move(onError));
    }
};

}  // namespace game
