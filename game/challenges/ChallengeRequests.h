#pragma once

#include <cstdint>
#include <string>

#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

/// What the list of challenges asks the game server, beside DBRequest_ChallengeTop_2016.
namespace game {

using DBRequest_ChallengeInfo_2016 =
    RequestTo<RequestWith<DBRequestId::CHALLENGE_INFO, CheckedRequest>,
              "/ajax/dailyChallenge/list">;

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
using DBRequest_GetChallengeMultiReceipt_2016 =
    RequestTo<RequestWith<DBRequestId::CHALLENGE_RECEIPT, CheckedRequest>,
              "/ajax/dailychallenge/receiptall", Arg<std::string, "ucid">>;

}  // namespace game
