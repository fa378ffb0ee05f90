#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// Batting for fortune tickets also says how hard it is.
class DBRequestSugorokuBatting_Ready : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventsugoroku/battingready";

    void run(bool isFortune, bool isHard, ReplyCallback onReply, ErrorCallback onError) {
        Args args;
        if (isFortune) args["hard"] = isHard ? 1 : 0;
        DBRequest::run(DBRequestId::BRIXASERIES_BATTING_START, REQUEST_URL, std::move(args),
                       std::move(onReply), std::move(onError));
    }
};

class DBRequestSugorokuBatting_Result : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventsugoroku/battingend";

    /// `hSeed` and `hTime` are what the application signs the hit timings with.
    void run(int nClear, const std::string& strHitTimings, const std::string& hSeed,
             const std::string& hTime, bool isFortune, bool isHard, ReplyCallback onReply,
             ErrorCallback onError) {
        Args args{
            {"clear", nClear}, {"hitTimings", strHitTimings}, {"hSeed", hSeed}, {"hTime", hTime}};
        if (isFortune) args["hard"] = isHard ? 1 : 0;
        DBRequest::run(DBRequestId::BRIXASERIES_BATTING_RESULT, REQUEST_URL, std::move(args),
                       std::move(onReply), std::move(onError), true);
    }
};

}  // namespace game
