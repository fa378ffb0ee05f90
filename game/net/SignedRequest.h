#pragma once

#include "game/app/Native.h"
#include "game/net/DBRequest.h"

namespace game {

/// Base of requests that bring the result of a play: it travels encrypted, and the host signs it.
class SignedRequest : public DBRequest {
protected:
    /// `hSeed` came with the reply that began the play. `play` is what the signature vouches for.
    void run(int id, std::string path, Args args, const std::string& hSeed, const std::string& play,
             ReplyCallback onReply, ErrorCallback onError) {
        const JSONElement sign = Native::getAnotherString(hSeed, play);
        args["hSeed"] = sign.getValueString("hash");
        args["hTime"] = sign.getValueString("time");
        DBRequest::run(id, std::move(path), std::move(args), std::move(onReply), std::move(onError),
                       true);
    }
};

}  // namespace game
