#pragma once

#include <algorithm>

#include "game/events/panelpitching/StruckoutData.h"
#include "game/net/DBRequest.h"

namespace game::Struckout {

/// Begins a game, or goes on with one that was interrupted.
class DBRequestStruckoutPitchingReady : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventstruckout/pitching-ready";

    /// 0 resumes.
    void run(int stageId, int restart, ReplyCallback callbackOnResponce,
             ErrorCallback onReceiveError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL,
                       {{"stageId", stageId}, {"restart", restart}}, std::move(callbackOnResponce),
                       std::move(onReceiveError));
    }
};

/// Reports a throw.
class DBRequestStruckoutPitchingPlay : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventstruckout/pitching-play";

    /// `point` is the total of the game so far.
    void run(const PitchingResult& result, int point, ControlGrade control,
             ReplyCallback callbackOnResponce, ErrorCallback onReceiveError) {
        const int grade =
            std::min(static_cast<int>(control), static_cast<int>(ControlGrade::PERFECT));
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
        return fmt::format("{}", fmt::join(ids, ","));
    }
};

class DBRequestStruckoutTop : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventstruckout/top";

    void run(ReplyCallback callbackOnResponce, ErrorCallback onReceiveError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL, {}, std::move(callbackOnResponce),
                       std::move(onReceiveError));
    }
};

class DBRequestStruckoutRecover : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventstruckout/recover";

    /// `cost` is the energy that the items bring back.
    void run(int cost, int itemId, int count, ReplyCallback callbackOnResponce,
             ErrorCallback onReceiveError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL,
                       {{"cost", cost}, {"itemId", itemId}, {"count", count}},
                       std::move(callbackOnResponce), std::move(onReceiveError));
    }
};

class DBRequestStruckoutRanking : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventstruckout/ranking";

    void run(ReplyCallback callbackOnResponce, ErrorCallback onReceiveError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL, {}, std::move(callbackOnResponce),
                       std::move(onReceiveError));
    }
};

// No screen sends these

/// Of the development server.
class DBRequestStruckoutResetPitching : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventstruckout-develop/reset-pitching";

    void run(ReplyCallback callbackOnResponce, ErrorCallback onReceiveError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL, {}, std::move(callbackOnResponce),
                       std::move(onReceiveError));
    }
};

class DBRequestStruckoutStage : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventstruckout/stage";

    void run(ReplyCallback callbackOnResponce, ErrorCallback onReceiveError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL, {}, std::move(callbackOnResponce),
                       std::move(onReceiveError));
    }
};

}  // namespace game::Struckout
