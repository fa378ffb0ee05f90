#pragma once

#include <string>

#include "game/net/DBRequest.h"

namespace game {

/// The event as the top screen shows it. So answer the next two.
class DBRequestBrixaSeriesTop : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventunionbattle/top/";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BRIXASERIES_TOP, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

/// The server knows it by the id of the recovery.
class DBRequestBrixaSeriesLeague : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventunionbattle/teamselect/";

    void run(int leagueId, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BRIXASERIES_RECOVER, REQUEST_URL, {{"leagueId", leagueId}},
                       std::move(onReply), std::move(onError));
    }
};

class DBRequestBrixaSeriesRecover : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventunionbattle/recover/";

    void run(int itemId, int itemCount, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BRIXASERIES_RECOVER, REQUEST_URL,
                       {{"itemId", itemId}, {"itemCount", itemCount}}, std::move(onReply),
                       std::move(onError));
    }
};

class DBRequestBrixaSeriesRanking : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventunionbattle/ranking/";

    /// 0: of one battle; 1: of all.
    void run(int rankingType, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BRIXASERIES_RANKING, REQUEST_URL,
                       {{"rankingType", rankingType}}, std::move(onReply), std::move(onError));
    }
};

/// The same without saying which one: that is left to the server.
class DBRequesBrixaSeriesRanking : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = DBRequestBrixaSeriesRanking::REQUEST_URL;

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BRIXASERIES_RANKING, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

class DBRequestBrixaSeriesBatting_Ready : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventunionbattle/battingready/";

    void run(int areaId, int energy, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BRIXASERIES_BATTING_START, REQUEST_URL,
                       {{"areaId", areaId}, {"energy", energy}}, std::move(onReply),
                       std::move(onError));
    }
};

class DBRequestBrixaSeriesBatting_Result : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventunionbattle/battingresult/";

    /// `hitFlags` and `hitTimings` have a number for each pitch, with commas.
    void run(int score, int hitCountRed, int hitCountGold, const std::string& hitFlags,
             const std::string& hitTimings, const std::string& hSeed, const std::string& hTime,
             ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::BRIXASERIES_BATTING_RESULT, REQUEST_URL,
                       {{"score", score},
                        {"hitCountRed", hitCountRed},
                        {"hitCountGold", hitCountGold},
                        {"hitFlags", hitFlags},
                        {"hitTimings", hitTimings},
                        {"hSeed", hSeed},
                        {"hTime", hTime}},
                       std::move(onReply), std::move(onError), true);
    }
};

}  // namespace game
