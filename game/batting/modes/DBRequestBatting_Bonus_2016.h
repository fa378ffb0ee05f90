/*
 * Two requests for bonus batting: the first announces an area, the second reports how it went. The
 * report goes through SignedRequest, for which the caller supplies hSeed.
 */
#pragma once

#include "game/net/SignedRequest.h"

namespace game {

class DBRequestBatting_Bonus_Ready_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/bonusbattingready";

    void run(int nAreaId, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BATTING_READY_2016, REQUEST_URL, {{"areaId", nAreaId}},
                       std::move(onReply), std::move(onError));
    }
};

class DBRequestBatting_Bonus_Result_2016 : public SignedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/bonusbattingresult";

    // The fields travel under other names: areaId as "bonusId" and isLeaving as "doesDropOut".
    struct Result {
        int areaId = 0, hitTiming = 0;
        bool isLeaving = false;  // with what he has
    };

    void run(const Result& result, const std::string& hSeed, ReplyCallback onReply,
             ErrorCallback onError) {
        // One text serves both as the "hitTiming" argument and as the value handed over with the
        // seed, so the two can't differ.
        const std::string hitTiming = std::to_string(result.hitTiming);
        SignedRequest::run(DBRequestId::BATTING_PLAY_2016, REQUEST_URL,
                           {{"bonusId", result.areaId},
                            {"hitTiming", hitTiming},
                            {"doesDropOut", result.isLeaving}},
                           hSeed, hitTiming, std::move(onReply), std::move(onError));
    }
};

}  // namespace game
