/*
 * Sends the two requests of a boss pitching stage: one that asks for the stage and one that
 * reports how the try ended. The first goes through plain DBRequest; the second goes through
 * SignedRequest, which also takes hSeed and the score as text. Neither class keeps state, and the
 * callbacks are handed on by move.
 */
#pragma once

#include "game/net/SignedRequest.h"

namespace game {

/// Asks for a pitching stage of the quest. With an item it is a paid retry.
class DBRequestPitching_Ready : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/bosspitchingready";

    void run(int nStageId, int itemId, ReplyCallback callbackOnResponce,
             ErrorCallback onReceiveError) {
        Args args{{"stageId", nStageId}};
        // Without an item the key is left out instead of being sent as 0.
        if (itemId != 0) args["itemId"] = itemId;
        DBRequest::run(DBRequestId::PITCHING_READY, REQUEST_URL, std::move(args),
                       std::move(callbackOnResponce), std::move(onReceiveError));
    }
};

class DBRequestPitching_Result : public SignedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/bosspitchingresult";

    /// How a try ended.
    struct Result {
        int score = 0;
        bool isRetired = false, isSuccess = false, isSubSuccess1 = false, isSubSuccess2 = false;
        int subScore1 = 0, subScore2 = 0;
    };

    void run(int nStageID, const Result& result, const std::string& hSeed,
             ReplyCallback callbackOnResponce, ErrorCallback onReceiveError) {
        // The score goes in twice, as a number in the arguments and as text behind hSeed. Both are
        // taken from result.score and must stay the same value.
        SignedRequest::run(DBRequestId::PITCHING_RESULT, REQUEST_URL,
                           {{"stageId", nStageID},
                            {"score", result.score},
                            {"doesDropOut", result.isRetired},
                            {"success", result.isSuccess},
                            {"subSuccess1", result.isSubSuccess1},
                            {"subSuccess2", result.isSubSuccess2},
                            {"subScore1", result.subScore1},
                            {"subScore2", result.subScore2}},
                           hSeed, std::to_string(result.score), std::move(callbackOnResponce),
                           std::move(onReceiveError));
    }
};

}  // namespace game
