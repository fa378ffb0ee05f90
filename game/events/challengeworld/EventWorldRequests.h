#pragma once

#include "game/events/challengeworld/EventWorldData.h"
#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

/// What the challenge world asks the game server. DBRequestEventWorld_GetKey is in game/net.
namespace game {

using DBRequestEventWorldBase = RequestWith<DBRequestId::UNKNOWN, CheckedRequest>;

using DBRequestEventWorld_TOP = RequestTo<DBRequestEventWorldBase, "/ajax/challengeworld2016/top">;

/// Draws one prize, or ten.
using DBRequestEventWorld_Lottery =
    RequestTo<DBRequestEventWorldBase, "/ajax/challengeworld2016/lottery", Arg<int, "drawCount">>;

using DBRequestEventWorld_BoxReset =
    RequestTo<DBRequestEventWorldBase, "/ajax/challengeworld2016/boxreset", Arg<int, "boxId">,
              Arg<EventWorld::BoxResetState, "state">>;

/// How far the members of the player's league are.
using DBRequestEventWorld_League =
    RequestTo<DBRequestEventWorldBase, "/ajax/challengeworld2016/guildprogress">;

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
using DBRequestEventWorld_UseKey =
    RequestTo<DBRequestEventWorldBase, "/ajax/challengeworld2016/usekey", Arg<int, "slot1">,
              Arg<int, "slot2">, Arg<int, "slot3">>;

using DBRequestEventWorld_Pause =
    RequestTo<DBRequestEventWorldBase, "/ajax/challengeworld2016/pause">;

using DBRequestEventWorld_Resume =
    RequestTo<DBRequestEventWorldBase, "/ajax/challengeworld2016/resume">;

using DBRequestEventWorld_Retire =
    RequestTo<DBRequestEventWorldBase, "/ajax/challengeworld2016/retire">;

}  // namespace game
