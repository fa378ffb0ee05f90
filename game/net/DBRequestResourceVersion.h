/*
 * A request without arguments: run notes down the fixed id and path with both callbacks, and
 * leaves the sending to the base class.
 */
#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// Asks which images have changed: CommonData::ResourceVersions.
class DBRequestResourceVersion : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/resourceversion/img";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::RESOURCEVERSION, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

}  // namespace game
