#pragma once

#include "game/net/DBRequest.h"

namespace game {

/// Asks for the text of a stage's story.
class DBRequestMatchup_Story_2016 : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/quest2016/getstory";

    void run(int nStageID, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::STORY_2016, REQUEST_URL, {{"stageId", nStageID}},
                       std::move(onReply), std::move(onError));
    }
};

}  // namespace game
