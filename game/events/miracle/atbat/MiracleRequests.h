/*
 * Asks the server for an at-bat challenge of the home-run or the slot event and reports how the
 * at-bat ended. Both reports share Run, which boils the list of batting results down to one flag;
 * each class only adds its address.
 */
#pragma once

#include <algorithm>
#include <utility>
#include <vector>

#include "game/batting/BattingManager.h"
#include "game/events/miracle/MascotRequest.h"

namespace game {

// These ask for a challenge, see MiracleHomerunData.

using DBRequestMiracleHomerun_BattingPlay =
    RequestTo<MascotRequest, "/ajax/eventmiracle/battingplay">;
using DBRequestMiracleSlot_BattingPlay =
    RequestTo<MascotRequest, "/ajax/eventmiracleslot/battingplay">;

/// Tells whether an at-bat has brought a home run. The server wants that as a text.
class DBRequestMiracleHomerun_BattingResult : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventmiracle/battingresult";

    void run(const std::vector<EBATTING_RESULT>& results, ReplyCallback onResponse,
             ErrorCallback onError) {
        Run(REQUEST_URL, results, std::move(onResponse), std::move(onError));
    }

protected:
    void Run(const char* url, const std::vector<EBATTING_RESULT>& results, ReplyCallback onResponse,
             ErrorCallback onError) {
        // One home run among the results is enough; without one, or with an empty list, hr is 0.
        const bool isHomerun = std::ranges::any_of(results, BattingManager::IsHR);
        // The qualified name is needed, as run in this class hides that of DBRequest.
        DBRequest::run(DBRequestId::BATTING_PLAY_2016, url, {{"hr", isHomerun ? "1" : "0"}},
                       std::move(onResponse), std::move(onError));
    }
};

class DBRequestMiracleSlot_BattingResult : public DBRequestMiracleHomerun_BattingResult {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventmiracleslot/battingresult";

    // Its own run is needed: the inherited one is bound to the base class's REQUEST_URL.
    void run(const std::vector<EBATTING_RESULT>& results, ReplyCallback onResponse,
             ErrorCallback onError) {
        Run(REQUEST_URL, results, std::move(onResponse), std::move(onError));
    }
};

}  // namespace game
