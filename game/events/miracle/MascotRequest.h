#pragma once

#include <utility>

#include "game/net/DBRequest.h"

namespace game {

/// A request of the mascot's events, by its path.
template <const char* Path>
class MascotRequest : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = Path;

    void run(Args arguments, ReplyCallback onResponse, ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, Path, std::move(arguments), std::move(onResponse),
                       std::move(onError));
    }
};

}  // namespace game
