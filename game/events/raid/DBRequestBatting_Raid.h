/*
 * Makes the two requests that frame a raid attack: one readies it, the other reports its score and
 * results. Both pass their callbacks on to a base class, but the report goes through
 * SignedRequest, which also takes the play's hSeed.
 */
#pragma once

#include <vector>

#include "game/batting/modes/BattingUtil.h"
#include "game/net/SignedRequest.h"

namespace game {

class DBRequestBatting_Raid_Ready : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/bossready";

    void run(bool bRestart, int cost, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BATTING_READY_2016, REQUEST_URL,
                       {{"start", bRestart ? 0 : 1}, {"useCost", cost}}, std::move(onReply),
                       std::move(onError));
    }
};

class DBRequestBatting_Raid_Result : public SignedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/bossresult";

    void run(int score, const std::vector<EBATTING_RESULT>& lstResult, const std::string& hSeed,
             ReplyCallback onReply, ErrorCallback onError) {
        // Keeps the order of the pitches: codes 4, 0 and 2 give "402".
        std::string results;  // a digit for each pitch
        for (const EBATTING_RESULT result : lstResult) {
            results += std::to_string(BattingUtil::ConvertBattingResult(result));
        }
        SignedRequest::run(DBRequestId::BATTING_PLAY_2016, REQUEST_URL,
                           {{"score", score}, {"results", results}}, hSeed, results,
                           std::move(onReply), std::move(onError));
    }
};

}  // namespace game
