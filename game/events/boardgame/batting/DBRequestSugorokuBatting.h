/*
 * Describes the two requests around a batting game: one fetches its data before the first ball,
 * the other reports the outcome. Both add "hard" only when a fortune choice is present, so other
 * games send no such argument.
 */
#pragma once

#include "game/app/Native.h"
#include "game/events/boardgame/SugorokuGameData.h"
#include "game/net/DBRequest.h"

namespace game {

/// Of batting for fortune tickets; other games have none.
using FortuneChoice = std::optional<SugorokuGame::FotruneDifficultData>;

class DBRequestSugorokuBatting_Ready : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventsugoroku/battingready";

    void run(const FortuneChoice& fortune, ReplyCallback onReply, ErrorCallback onError) {
        Args args;
        if (fortune) args["hard"] = fortune->isHard ? 1 : 0;
        DBRequest::run(DBRequestId::BRIXASERIES_BATTING_START, REQUEST_URL, std::move(args),
                       std::move(onReply), std::move(onError));
    }
};

class DBRequestSugorokuBatting_Result : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventsugoroku/battingend";

    struct Result {
        int clear = 0;  // missions, or points where there are none
        std::string hitTimings{};
        FortuneChoice fortune{};
    };

    void run(const Result& result, const std::string& hSeed, ReplyCallback onReply,
             ErrorCallback onError) {
        // The native call gets the seed together with the timings, so these must be the same
        // string that goes out as hitTimings. The argument named hSeed carries the resulting hash,
        // not the seed.
        const JSONElement sign = Native::getAnotherString(hSeed, result.hitTimings);
        Args args{{"clear", result.clear},
                  {"hitTimings", result.hitTimings},
                  {"hSeed", sign.getValueString("hash")},
                  {"hTime", sign.getValueString("time")}};
        if (result.fortune) args["hard"] = result.fortune->isHard ? 1 : 0;
        DBRequest::run(DBRequestId::BRIXASERIES_BATTING_RESULT, REQUEST_URL, std::move(args),
                       std::move(onReply), std::move(onError), true);
    }
};

}  // namespace game
