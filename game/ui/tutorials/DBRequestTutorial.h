#pragma once

#include "game/net/DBRequest.h"
#include "game/ui/tutorials/TutorialIds.h"

namespace game {

/// The tutorials that a player has still to see. The boot document brings them too.
class DBRequestTutorial : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/gametutorial/list/";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::TUTORIAL, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

/// Tells that one was read.
class DBRequestTutorialRead : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/gametutorial/clear/";

    void run(TutorialIds id, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::TUTORIAL_READ, REQUEST_URL,
                       {{"tutorialId", static_cast<int>(id)}}, std::move(onReply),
                       std::move(onError));
    }
};

/// The pages of one: "tutorials" in the reply.
class DBRequestGameTutorial : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/gametutorial/get/";

    DBRequestGameTutorial() : DBRequest(DBRequestId::EVENT_INFO) {}

    void run(TutorialIds id, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(REQUEST_URL, {{"tutorialId", static_cast<int>(id)}}, std::move(onReply),
                       std::move(onError));
    }
};

}  // namespace game
