/*
 * Two requests for normal batting: the first readies a stage, the second reports a single play.
 * The play's result is converted to the server's number before it goes through SignedRequest with
 * the caller's hSeed.
 */
#pragma once

#include "game/batting/modes/BattingUtil.h"
#include "game/net/SignedRequest.h"

namespace game {

class DBRequestBatting_Normal_Ready_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/battingready";

    void run(int stageId, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BATTING_READY_2016, REQUEST_URL, {{"stageId", stageId}},
                       std::move(onReply), std::move(onError));
    }
};

class DBRequestBatting_Normal_Play_2016 : public SignedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/battingplay";

    // usesBrixaBall is sent as "qBall", and the direction as its plain enum value, so renumbering
    // that enum would change what the server gets.
    struct Result {
        int stageId = 0;
        EBATTING_RESULT result{};
        EBATTING_RESULT_DIRECTION direction{};
        bool usesBrixaBall = false, isComboBonus = false;
    };

    void run(const Result& play, const std::string& hSeed, ReplyCallback onReply,
             ErrorCallback onError) {
        // Converted once for both uses: a double becomes 5, sent as "hitTiming" and handed over as
        // "5" beside the seed.
        const int code = BattingUtil::ConvertBattingResult(play.result);
        SignedRequest::run(DBRequestId::BATTING_PLAY_2016, REQUEST_URL,
                           {{"stageId", play.stageId},
                            {"hitTiming", code},
                            {"direction", static_cast<int>(play.direction)},
                            {"qBall", play.usesBrixaBall},
                            {"isComboBonus", play.isComboBonus}},
                           hSeed, std::to_string(code), std::move(onReply), std::move(onError));
    }
};

}  // namespace game
