#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// The daily challenges. Its reply also brings new badges for header and footer.
class DBRequest_ChallengeTop_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/dailyChallenge/top";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::CHALLENGE_TOP, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
    /// Only for the badges.
    void runForCheck(ReplyCallback onReply, ErrorCallback onError) {
        run(std::move(onReply), std::move(onError));
    }
};

}  // namespace game
