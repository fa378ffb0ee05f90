#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// Uses one item, or several of a kind.
class DBRequestUseItem : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/item/use";

    /// `usedBy` names the feature: "questPlay" or "pennant".
    void run(int itemId, const std::string& usedBy, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::USEITEM, REQUEST_URL, {{"by", usedBy}, {"id", itemId}},
                       std::move(onReply), std::move(onError));
    }
    void run(int itemId, int useCount, const std::string& usedBy, ReplyCallback onReply,
             ErrorCallback onError) {
        run(itemId, usedBy, std::move(onReply), std::move(onError));
        m_args["useCount"] = useCount;
    }
};

}  // namespace game
