#pragma once

#include "game/livescore/PublicViewingData.h"
#include "game/net/RequestTo.h"

/// What the live scores ask the server. Whatever `time` is sent is that of the data which the view
/// has; 0: none.
namespace game::PublicViewing {

using DBRequestTopData =
    RequestTo<RequestWith<DBRequestId::PPV_TOP>, "/ajax/publicviewing/top", Arg<int64_t, "time">>;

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

using DBRequestNotification = RequestTo<RequestWith<DBRequestId::PPV_NOTIFICATION>,
                                        "/ajax/publicviewing/notice", Arg<int64_t, "time">>;

using DBRequestTeamRanking =
    RequestTo<RequestWith<DBRequestId::PPV_OTHER>, "/ajax/publicviewing/ranking">;

using DBRequestGetSetting =
    RequestTo<RequestWith<DBRequestId::PPV_OTHER>, "/ajax/publicviewing/setting">;

/// The teams with commas between them. The notices are on with 1, and off with 0.
using DBRequestSetSetting =
    RequestTo<RequestWith<DBRequestId::PPV_OTHER>, "/ajax/publicviewing/setting-update",
              Arg<std::string, "teamIds">, Arg<int, "noticeStarting">, Arg<int, "noticeAdditional">,
              Arg<int, "noticeEnd">>;

}  // namespace game::PublicViewing
