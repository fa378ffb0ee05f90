#pragma once

#include "game/ui/CheckedRequest.h"

namespace game::MedalExchange {

/// What the cup's medals buy. Answered by a SOCMedalItem_Data, as the next one is.
class DBRequestRegularTournamentMedalItemList : public CheckedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/specialordercup/medalitemlist";

    DBRequestRegularTournamentMedalItemList() : CheckedRequest(DBRequestId::SOC_MEDAL_ITEMLIST) {}

    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {}, std::move(onReply), std::move(onError));
    }
};

/// Buys one.
class DBRequestRegularTournamentMedalExchange : public CheckedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/specialordercup/medalitemexchange";

    DBRequestRegularTournamentMedalExchange() : CheckedRequest(DBRequestId::SOC_MEDAL_EXCHANGE) {}

    void run(int key, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {{"key", key}}, std::move(onReply), std::move(onError));
    }
};

}  // namespace game::MedalExchange
