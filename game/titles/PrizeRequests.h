#pragma once

#include "game/ui/CheckedRequest.h"

namespace game::Prize {

class DBRequestPrizeBase : public CheckedRequest {
protected:
    DBRequestPrizeBase() : CheckedRequest(DBRequestId::LEAGUE) {}
};

class DBRequestPrizeCategoryList : public DBRequestPrizeBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/achievement/top", {}, std::move(onReply), std::move(onError));
    }
};

class DBRequestPrizeList : public DBRequestPrizeBase {
public:
    /// Pages count from 0.
    void run(int categoryID, int page, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/achievement/list", {{"category", categoryID}, {"page", page}},
                            std::move(onReply), std::move(onError));
    }
};

class DBRequestPrizeSet : public DBRequestPrizeBase {
public:
    void run(int achievementID, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/achievement/set", {{"achievementId", achievementID}},
                            std::move(onReply), std::move(onError));
    }
};

class DBRequestPrizeRemove : public DBRequestPrizeBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run("/ajax/achievement/unset", {}, std::move(onReply), std::move(onError));
    }
};

}  // namespace game::Prize
