#pragma once

#include "game/net/DBRequest.h"
#include "game/ui/dialogs/EnergyRecoveryItem.h"

/// The requests of the raid's screens; those of an attack are in DBRequestBatting_Raid.h.
namespace game {

namespace Raid {

using EVENT::ENERGY_RECOVERY_ITEM;

}  // namespace Raid

class DBRequesRaidTop : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/top";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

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

class DBRequesRaidInviteList : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/invitelist";

    void run(ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL, {}, std::move(onReply),
                       std::move(onError));
    }
};

/// Calls friends and the league for help.
class DBRequesRaidSOS : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/sos";

    void run(int bossId, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(DBRequestId::EVENT_INFO, REQUEST_URL, {{"bossId", bossId}},
                       std::move(onReply), std::move(onError));
    }
};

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
class DBRequesRaidRecordTop : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/historylist";

    void run(int pageNum, int clear, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(REQUEST_URL, {{"pageNum", pageNum}, {"clear", clear}}, std::move(onReply),
                       std::move(onError));
    }
};

class DBRequesRaidRecordDetail : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/historydetail";

    void run(int bossId, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(REQUEST_URL, {{"bossId", bossId}}, std::move(onReply), std::move(onError));
    }
};

/// Who has hurt a boss most.
class DBRequesRaidRecordRanking : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/bossrankinglist";

    void run(int bossId, int pageNum, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(REQUEST_URL, {{"bossId", bossId}, {"pageNum", pageNum}}, std::move(onReply),
                       std::move(onError));
    }
};

class DBRequesRaidRanking : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventraid/rankingtypelist";

    /// 0: of players; 1: of leagues.
    void run(int type, ReplyCallback onReply, ErrorCallback onError) {
        DBRequest::run(REQUEST_URL, {{"type", type}}, std::move(onReply), std::move(onError));
    }
};

}  // namespace Raid

}  // namespace game
