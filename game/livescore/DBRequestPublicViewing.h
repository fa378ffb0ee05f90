#pragma once

#include "game/livescore/PublicViewingData.h"
#include "game/net/DBRequest.h"

/// What the live scores ask the server. Whatever `time` is sent is that of the data which the view
/// has; 0: none.
namespace game::PublicViewing {

class DBRequestTopData : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/publicviewing/top";

    void run(int64_t time, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::PPV_TOP, REQUEST_URL, {{"time", time}}, std::move(onReply),
                       std::move(onError));
    }
};

class DBRequestUpdategame : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/publicviewing/detail";

    void run(int64_t gameId, const DetailGameData& known, ReplyCallback onReply,
             ErrorCallback onError) {
        DBRequest::run(DBRequestId::PPV_DETAIL, REQUEST_URL,
                       {{"gameId", gameId},
                        {"timeInfo", known.timeInfo},
                        {"timePlay", known.timePlay},
                        {"timeDetail", known.timeDetail},
                        {"timeChat", known.timeChat},
                        {"timeInning", known.timeInning}},
                       std::move(onReply), std::move(onError));
    }
};

/// A fan's message: a stamp, or else a text.
class DBRequestCommentGame : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/publicviewing/chat";

    void run(int64_t gameId, int teamId, const std::string& comment, int stamp,
             ReplyCallback onReply, ErrorCallback onError) {
        Args args{{"gameId", gameId}, {"teamId", teamId}, {"type", stamp != 0 ? 2 : 1}};
        if (stamp != 0) {
            args["stamp"] = stamp;
        } else {
            args["chat"] = comment;
        }
        DBRequest::run(DBRequestId::PPV_CHAT, REQUEST_URL, std::move(args), std::move(onReply),
                       std::move(onError));
    }
};

class DBRequestNotification : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/publicviewing/notice";

    void run(int64_t time, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::PPV_NOTIFICATION, REQUEST_URL, {{"time", time}},
                       std::move(onReply), std::move(onError));
    }
};

class DBRequestTeamRanking : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/publicviewing/ranking";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::PPV_OTHER, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

class DBRequestGetSetting : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/publicviewing/setting";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::PPV_OTHER, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

class DBRequestSetSetting : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/publicviewing/setting-update";

    /// The teams with commas between them.
    void run(const std::string& teamIds, bool starting, bool additional, bool end,
             ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::PPV_OTHER, REQUEST_URL,
                       {{"teamIds", teamIds},
                        {"noticeStarting", starting ? 1 : 0},
                        {"noticeAdditional", additional ? 1 : 0},
                        {"noticeEnd", end ? 1 : 0}},
                       std::move(onReply), std::move(onError));
    }
};

}  // namespace game::PublicViewing
