#pragma once

#include <string>

#include "game/net/RequestTo.h"

namespace game {

/// The event as the top screen shows it. So answer the next two.
using DBRequestBrixaSeriesTop =
    RequestTo<RequestWith<DBRequestId::BRIXASERIES_TOP>, "/ajax/eventunionbattle/top/">;

/// The server knows it by the id of the recovery.
using DBRequestBrixaSeriesLeague =
    RequestTo<RequestWith<DBRequestId::BRIXASERIES_RECOVER>, "/ajax/eventunionbattle/teamselect/",
              Arg<int, "leagueId">>;

using DBRequestBrixaSeriesRecover =
    RequestTo<RequestWith<DBRequestId::BRIXASERIES_RECOVER>, "/ajax/eventunionbattle/recover/",
              Arg<int, "itemId">, Arg<int, "itemCount">>;

/// Type 0: of one battle; 1: of all.
using DBRequestBrixaSeriesRanking =
    RequestTo<RequestWith<DBRequestId::BRIXASERIES_RANKING>, "/ajax/eventunionbattle/ranking/",
              Arg<int, "rankingType">>;

/// The same without saying which one: that is left to the server.
using DBRequesBrixaSeriesRanking =
    RequestTo<RequestWith<DBRequestId::BRIXASERIES_RANKING>, "/ajax/eventunionbattle/ranking/">;

using DBRequestBrixaSeriesBatting_Ready =
    RequestTo<RequestWith<DBRequestId::BRIXASERIES_BATTING_START>,
              "/ajax/eventunionbattle/battingready/", Arg<int, "areaId">, Arg<int, "energy">>;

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
