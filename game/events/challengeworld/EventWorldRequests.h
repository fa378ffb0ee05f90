#pragma once

#include "game/ui/CheckedRequest.h"

/// What the challenge world asks the game server. DBRequestEventWorld_GetKey is in game/net.
namespace game {

class DBRequestEventWorldBase : public CheckedRequest {
protected:
    DBRequestEventWorldBase() : CheckedRequest(DBRequestId::UNKNOWN) {}
};

class DBRequestEventWorld_TOP : public DBRequestEventWorldBase {
public:
    static constexpr const char* REQUEST_URL = "/ajax/challengeworld2016/top";

    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {}, std::move(onReply), std::move(onError));
    }
};

/// Draws one prize, or ten.
class DBRequestEventWorld_Lottery : public DBRequestEventWorldBase {
public:
    static constexpr const char* REQUEST_URL = "/ajax/challengeworld2016/lottery";

    void run(int drawCount, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {{"drawCount", drawCount}}, std::move(onReply),
                            std::move(onError));
    }
};

class DBRequestEventWorld_BoxReset : public DBRequestEventWorldBase {
public:
    static constexpr const char* REQUEST_URL = "/ajax/challengeworld2016/boxreset";

    void run(int boxId, int state, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {{"boxId", boxId}, {"state", state}}, std::move(onReply),
                            std::move(onError));
    }
};

/// How far the members of the player's league are.
class DBRequestEventWorld_League : public DBRequestEventWorldBase {
public:
    static constexpr const char* REQUEST_URL = "/ajax/challengeworld2016/guildprogress";

    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {}, std::move(onReply), std::move(onError));
    }
};

class DBRequestEventWorld_Ranking : public DBRequestEventWorldBase {
public:
    static constexpr const char* REQUEST_URL = "/ajax/challengeworld2016/getrankinglist";

    void run(bool oneTime, Reply onReply, ErrorCallback onError) {
        Args args;
        if (oneTime) args["mode"] = "once";
        CheckedRequest::run(REQUEST_URL, std::move(args), std::move(onReply), std::move(onError));
    }
};

// For whoever lets the player open the world, rest and give up: no screen does yet.

/// Opens the world with the keys in these slots.
class DBRequestEventWorld_UseKey : public DBRequestEventWorldBase {
public:
    static constexpr const char* REQUEST_URL = "/ajax/challengeworld2016/usekey";

    void run(int slot1, int slot2, int slot3, Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {{"slot1", slot1}, {"slot2", slot2}, {"slot3", slot3}},
                            std::move(onReply), std::move(onError));
    }
};

class DBRequestEventWorld_Pause : public DBRequestEventWorldBase {
public:
    static constexpr const char* REQUEST_URL = "/ajax/challengeworld2016/pause";

    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {}, std::move(onReply), std::move(onError));
    }
};

class DBRequestEventWorld_Resume : public DBRequestEventWorldBase {
public:
    static constexpr const char* REQUEST_URL = "/ajax/challengeworld2016/resume";

    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {}, std::move(onReply), std::move(onError));
    }
};

class DBRequestEventWorld_Retire : public DBRequestEventWorldBase {
public:
    static constexpr const char* REQUEST_URL = "/ajax/challengeworld2016/retire";

    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(REQUEST_URL, {}, std::move(onReply), std::move(onError));
    }
};

}  // namespace game
