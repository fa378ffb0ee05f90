#pragma once

#include "engine/data/Random.h"
#include "game/net/DBRequest.h"

namespace game {

/// Asks for the pitching stage of the board game's present square.
class DBRequestSlingPitchingSugorokuReady : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventsugoroku/pitchingready";

    void run(ReplyCallback callbackOnResponce, ErrorCallback onReceiveError) {
        DBRequest::run(DBRequestId::SEND_SUGOROKU_RESULT, REQUEST_URL, {},
                       std::move(callbackOnResponce), std::move(onReceiveError));
    }
};

class DBRequestSlingPitchingSugorokuResult : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventsugoroku/pitchingend";

    /// `clear` is the number of crowns; 0: the stage is lost.
    void run(int stageId, int clear, ReplyCallback callbackOnResponce,
             ErrorCallback onReceiveError) {
        DBRequest::run(DBRequestId::SEND_SUGOROKU_RESULT, REQUEST_URL,
                       {{"stageId", stageId}, {"clear", clear}, {"dummy", Random::Value()}},
                       std::move(callbackOnResponce), std::move(onReceiveError), true);
    }
};

}  // namespace game
