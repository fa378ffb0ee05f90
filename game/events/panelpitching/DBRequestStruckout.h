/*
 * Defines the requests of the panel event. Most are aliases that join an address to typed
 * arguments, with StruckoutRequest supplying the id EVENT_INFO they share. A throw has a class of
 * its own, because its values are first derived from a PitchingResult and a ControlGrade.
 */
#pragma once

#include <algorithm>

#include "game/events/panelpitching/StruckoutData.h"
#include "game/net/RequestTo.h"

namespace game::Struckout {

class StruckoutRequest : public DBRequest {
protected:
    StruckoutRequest() : DBRequest(DBRequestId::EVENT_INFO) {}
};

/// Begins a game, or goes on with one that was interrupted: then the stage is 0.
using DBRequestStruckoutPitchingReady =
    RequestTo<StruckoutRequest, "/ajax/eventstruckout/pitching-ready", Arg<int, "stageId">,
              Arg<int, "restart">>;

/// Reports a throw.
class DBRequestStruckoutPitchingPlay : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventstruckout/pitching-play";

    /// `point` is the total of the game so far.
    void run(const PitchingResult& result, int point, ControlGrade control,
             ReplyCallback callbackOnResponce, ErrorCallback onReceiveError) {
        // CANCELED comes after PERFECT in the enumeration, so a throw without a grade would be 3;
        // the cap sends it as 2, like PERFECT.
        const int grade =
            std::min(static_cast<int>(control), static_cast<int>(ControlGrade::PERFECT));
        // Pitchers are numbered from 1 here and from 0 in the game: OrderIndex 0 goes out as 1,
        // and StruckoutData::Deserialize takes the 1 off again. The time is only the seconds of
        // the local clock, not a full timestamp.
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL,
                       {{"pitcher", result.OrderIndex + 1},
                        {"panel", Join(result.DestroyedPanelIds)},
                        {"point", point},
                        {"time", Date::Local(Date::Now()).second},
                        {"control", grade}},
                       std::move(callbackOnResponce), std::move(onReceiveError), true);
    }

    /// "12,3"
    static std::string Join(const std::vector<int>& ids) {
        // A throw that broke nothing gives an empty string.
        return fmt::format("{}", fmt::join(ids, ","));
    }
};

using DBRequestStruckoutTop = RequestTo<StruckoutRequest, "/ajax/eventstruckout/top">;

using DBRequestStruckoutRecover =
    RequestTo<StruckoutRequest, "/ajax/eventstruckout/recover", Arg<int, "cost">,
              Arg<int, "itemId">, Arg<int, "count">>;

using DBRequestStruckoutRanking = RequestTo<StruckoutRequest, "/ajax/eventstruckout/ranking">;

// No screen sends these

/// Of the development server.
using DBRequestStruckoutResetPitching =
    RequestTo<StruckoutRequest, "/ajax/eventstruckout-develop/reset-pitching">;

using DBRequestStruckoutStage = RequestTo<StruckoutRequest, "/ajax/eventstruckout/stage">;

}  // namespace game::Struckout
