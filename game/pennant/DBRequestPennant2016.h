/*
 * Gives the season's many requests one class: the caller names a type, and the path follows from
 * it.
 */
#pragma once

#include <string>

#include "game/Game.h"
#include "game/net/DBRequest.h"

namespace game {

/// All requests of the season. PennantRoot::DBRequest sends them.
class DBRequestPennant2016 : public DBRequest {
public:
    // The numbers from TOP on index the table in GetRequestURL, so a new type needs its path at
    // the same place there. MAX only marks the end.
    INNER_ENUM(DBRequestType, TOP = 0, REPLAY, RESULT, HISTORY_LIST, RANKING_LIST,
               PAST_RANKING_LIST, MATCHING, BATTLE, CHANGE, ADD_SUBABI, FORGET_SUBABI, ADD_TRUMP,
               USE_TRUMP, CHART_DETAIL, RECOVERY_PITCHER, MAX)

    DBRequestPennant2016() : DBRequest(DBRequestId::PENNANT_2016) {}

    static std::string GetRequestURL(DBRequestType eRequestType);

    void run(DBRequestType eType, Args param, ReplyCallback callbackOnResponce,
             ErrorCallback onReceiveError) {
        DBRequest::run(GetRequestURL(eType), std::move(param), std::move(callbackOnResponce),
                       std::move(onReceiveError));
    }

private:
    static constexpr const char* REQUEST_URL = "/ajax/pennant2016/";
};

}  // namespace game
