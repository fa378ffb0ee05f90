#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// For developers: fetches a document from the game server past the host, in place of a feature's
/// reply.
class DBRequestJson : public DBRequest {
public:
    DBRequestJson() : DBRequest(DBRequestId::JSON) {}

    /// A path on the game server, or a complete URL.
    void run(std::string key, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(std::move(key), {}, std::move(onReply), std::move(onError));
    }
    void send() override;
};

}  // namespace game
