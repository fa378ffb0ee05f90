/*
 * Two requests for a boss stage: the first starts it, with or without an item, and the second
 * reports its score. The report goes through SignedRequest with the caller's hSeed.
 */
#pragma once

#include "game/net/SignedRequest.h"

namespace game {

class DBRequestBatting_Boss_Ready_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/bossbattingready";
    static constexpr int NoItem = 0;

    /// With an item it is a paid retry.
    void run(int stageId, int itemId, ReplyCallback onReply, ErrorCallback onError) {
        Args args{{"stageId", stageId}};
        // Without an item the key is left out rather than sent as 0: stage 7 alone gives only
        // "stageId", with item 2 also "itemId".
        if (itemId != NoItem) args["itemId"] = itemId;
        DBRequest::run(DBRequestId::BATTING_READY_2016, REQUEST_URL, std::move(args),
                       std::move(onReply), std::move(onError));
    }
};

class DBRequestBatting_Boss_Result_2016 : public SignedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/bossbattingresult";

    // isRetired is sent as "doesDropOut" and isSuccess as "success".
    struct Result {
        int stageId = 0, score = 0;
        bool isRetired = false, isSuccess = false;
    };

    void run(const Result& result, const std::string& hSeed, ReplyCallback onReply,
             ErrorCallback onError) {
        // The score goes out twice, as an argument and as text beside the seed; both must come
        // from the same value.
        SignedRequest::run(DBRequestId::BATTING_PLAY_2016, REQUEST_URL,
                           {{"stageId", result.stageId},
                            {"score", result.score},
                            {"doesDropOut", result.isRetired},
                            {"success", result.isSuccess}},
                           hSeed, std::to_string(result.score), std::move(onReply),
                           std::move(onError));
    }
};

}  // namespace game
