/*
 * Builds the requests that list and buy offers for two exchanges. Both purchases share one base,
 * which takes the same four numbers from Ask through run and posts them in Send. The anniversary
 * passes on the caller's feature and type, while the other exchange puts in its own constants. The
 * anniversary's list takes its ids from the shared AnniversaryMedalData::idData, so these have to
 * be there before it is asked for.
 */
#pragma once

#include <fmt/ranges.h>

#include "game/exchange/AnniversaryMedalData.h"
#include "game/exchange/RarevoveMedalData.h"
#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

namespace game {

/// Buys some units of an offer.
class I_MultipleItemChangeDBRequest : public CheckedRequest {
public:
    // The four numbers are all int, so a swapped pair still compiles: item, count, feature, type
    // is the order in run and Send too.
    virtual void RunMultipleItemExchange(int itemId, int count, int featureId, int excType,
                                         Reply onReply, ErrorCallback onError) = 0;
    /// For Ask.
    void run(int itemId, int count, int featureId, int excType, Reply onReply,
             ErrorCallback onError) {
        RunMultipleItemExchange(itemId, count, featureId, excType, std::move(onReply),
                                std::move(onError));
    }

protected:
    static constexpr const char* REQUEST_URL = "/ajax/itemexchange/exchange";

    I_MultipleItemChangeDBRequest() : CheckedRequest(DBRequestId::UNKNOWN) {}
    void Send(int itemId, int count, int featureId, int excType, Reply onReply,
              ErrorCallback onError) {
        // Here the order of the arguments ends and names take over: itemId goes out as
        // "excItemId".
        CheckedRequest::run(REQUEST_URL,
                            {{"featureId", featureId},
                             {"excType", excType},
                             {"excItemId", itemId},
                             {"count", count}},
                            std::move(onReply), std::move(onError));
    }
};

// The anniversary's exchange

/// The features that run now.
using DBRequestAnniversaryMedalIdData =
    RequestTo<RequestWith<DBRequestId::UNKNOWN, CheckedRequest>, "/ajax/itemexchange/get">;

/// What they offer.
class DBRequestAnniversaryMedalItemList : public CheckedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/itemexchange/list";

    DBRequestAnniversaryMedalItemList() : CheckedRequest(DBRequestId::UNKNOWN) {}
    void run(Reply onReply, ErrorCallback onError) {
        // Read when the request runs, not when it is made, so ids stored in between still count.
        const AnniversaryMedalIdData& idData = AnniversaryMedalData::idData;
        CheckedRequest::run(REQUEST_URL,
                            {{"featureIds", GetStatusString(idData.featureIds)},
                             {"excTypes", GetStatusString(idData.excTypes)}},
                            std::move(onReply), std::move(onError));
    }
    // Joins with commas and no spaces: 3 and 7 become "3,7". An empty list gives an empty string.
    static std::string GetStatusString(const std::vector<int>& list) {
        return fmt::format("{}", fmt::join(list, ","));
    }
};

class DBRequestAnniversaryMedalItemExchange : public I_MultipleItemChangeDBRequest {
public:
    void RunMultipleItemExchange(int itemId, int count, int featureId, int excType, Reply onReply,
                                 ErrorCallback onError) override {
        Send(itemId, count, featureId, excType, std::move(onReply), std::move(onError));
    }
};

// The comic's exchange: always the same feature

class DBRequestRarevoveMedalItemList : public CheckedRequest {
public:
    // The same address as the anniversary's list, but with the singular keys "featureId" and
    // "excType" and one number for each, instead of joined lists.
    static constexpr const char* REQUEST_URL = "/ajax/itemexchange/list";

    DBRequestRarevoveMedalItemList() : CheckedRequest(DBRequestId::UNKNOWN) {}
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL,
                            {{"featureId", RarevoveMedalData::FEATURE_ID},
                             {"excType", RarevoveMedalData::EXT_TYPE}},
                            std::move(onReply), std::move(onError));
    }
};

class DBRequestRarevoveMedalItemExchange : public I_MultipleItemChangeDBRequest {
public:
    // Feature and type from the caller are left unnamed and have no effect. The signature keeps
    // them so that both exchanges can be called alike.
    void RunMultipleItemExchange(int itemId, int count, int, int, Reply onReply,
                                 ErrorCallback onError) override {
        Send(itemId, count, RarevoveMedalData::FEATURE_ID, RarevoveMedalData::EXT_TYPE,
             std::move(onReply), std::move(onError));
    }
};

}  // namespace game
