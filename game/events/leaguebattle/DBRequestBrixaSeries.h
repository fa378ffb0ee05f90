#pragma once

#include <string>
#include <vector>

#include "game/net/RequestTo.h"
#include "game/net/SignedRequest.h"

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

class DBRequestBrixaSeriesBatting_Result : public SignedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventunionbattle/battingresult/";

    struct BattingResult {
        int m_nTotalScore = 0;  // without the bonus of the targets
        int m_nHitTargetCount = 0, m_nHitGoldTargetCount = 0;
        std::vector<int> m_lstHitTarget;  // a code for each result
        std::vector<int> m_lstHitMato;    // 1 for each pitch that hit a target, else 0
    };

    void run(const BattingResult& result, const std::string& hSeed, ReplyCallback onReply,
             ErrorCallback onError) {
        const std::string hitTimings = fmt::format("{}", fmt::join(result.m_lstHitTarget, ","));
        SignedRequest::run(DBRequestId::BRIXASERIES_BATTING_RESULT, REQUEST_URL,
                           {{"score", result.m_nTotalScore},
                            {"hitCountRed", result.m_nHitTargetCount},
                            {"hitCountGold", result.m_nHitGoldTargetCount},
                            {"hitFlags", fmt::format("{}", fmt::join(result.m_lstHitMato, ","))},
                            {"hitTimings", hitTimings}},
                           hSeed, hitTimings, std::move(onReply), std::move(onError));
    }
};

}  // namespace game
