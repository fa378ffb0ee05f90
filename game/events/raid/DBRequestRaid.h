#pragma once

#include "game/net/RequestTo.h"
#include "game/ui/dialogs/EnergyRecoveryItem.h"

/// The requests of the raid's screens; those of an attack are in DBRequestBatting_Raid.h.
namespace game {

namespace Raid {

using EVENT::ENERGY_RECOVERY_ITEM;

}  // namespace Raid

using RaidRequest = RequestWith<DBRequestId::EVENT_INFO>;

using DBRequesRaidTop = RequestTo<RaidRequest, "/ajax/eventraid/top">;

/// Looks for a boss.
class DBRequestRaidEncount : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/encount";

    /// `inviteId`: another player's call for help; 0: none.
    void run(int64_t inviteId, bool encountRushBoss, bool isForce, ReplyCallback onReply,
             ErrorCallback onError) {
        Args args;
        if (inviteId != 0) args["invite"] = inviteId;
        if (encountRushBoss) args["encountRushBoss"] = 1;
        if (isForce) args["force"] = 1;
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL, std::move(args), std::move(onReply),
                       std::move(onError));
    }
};

using DBRequesRaidInviteList = RequestTo<RaidRequest, "/ajax/eventraid/invitelist">;

/// Calls friends and the league for help.
using DBRequesRaidSOS = RequestTo<RaidRequest, "/ajax/eventraid/sos", Arg<int, "bossId">>;

class DBRequesRaidRecover : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/recover";

    void run(Raid::ENERGY_RECOVERY_ITEM eType, int nBrixaBallCount, ReplyCallback onReply,
             ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL,
                       EVENT::RecoveryArgs(eType, nBrixaBallCount), std::move(onReply),
                       std::move(onError));
    }
};

namespace Raid {

/// The bosses of the past. `clear`: the player has seen the result of the last one.
using DBRequesRaidRecordTop =
    RequestTo<DBRequest, "/ajax/eventraid/historylist", Arg<int, "pageNum">, Arg<int, "clear">>;

using DBRequesRaidRecordDetail =
    RequestTo<DBRequest, "/ajax/eventraid/historydetail", Arg<int, "bossId">>;

/// Who has hurt a boss most.
using DBRequesRaidRecordRanking = RequestTo<DBRequest, "/ajax/eventraid/bossrankinglist",
                                            Arg<int, "bossId">, Arg<int, "pageNum">>;

/// Type 0: of players; 1: of leagues.
using DBRequesRaidRanking =
    RequestTo<DBRequest, "/ajax/eventraid/rankingtypelist", Arg<int, "type">>;

}  // namespace Raid

}  // namespace game
