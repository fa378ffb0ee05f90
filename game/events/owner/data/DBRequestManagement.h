#pragma once

#include "game/events/owner/data/CharaData.h"
#include "game/ui/CheckedRequest.h"

/// The requests of the event. ManagementUtil makes them.
namespace game::Management {

ENUM(RequestCharaListType, ALL = 1, RENEW_CONTRACT, NEW_CONTRACT)
/// How energy is paid for.
ENUM(RequestEnergyRecoverItemType, ITEM = 1, BRIXABALL, STAMINA, STAMINA_HALF, COST, COST_HALF)

/// After a refusal the event starts afresh.
class DBRequestManagementBase : public CheckedRequest {
protected:
    DBRequestManagementBase()
        : CheckedRequest(DBRequestId::MANAGEMENT_EVENT, SceneType::MANAGEMENT_ROOT) {}
};

/// Those without arguments. `Request` has the path.
template <class Request>
class DBRequestManagementPlain : public DBRequestManagementBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        CheckedRequest::run(Request::REQUEST_URL, {}, std::move(onReply), std::move(onError));
    }
};

struct DBRequestTop : DBRequestManagementPlain<DBRequestTop> {
    static constexpr const char* REQUEST_URL = "/ajax/eventmanagement/top";
};
struct DBRequestOffice : DBRequestManagementPlain<DBRequestOffice> {
    static constexpr const char* REQUEST_URL = "/ajax/eventmanagement/office";
};
struct DBRequestStartEvent : DBRequestManagementPlain<DBRequestStartEvent> {
    static constexpr const char* REQUEST_URL = "/ajax/eventmanagement/starter";
};
struct DBRequestMatch : DBRequestManagementPlain<DBRequestMatch> {
    static constexpr const char* REQUEST_URL = "/ajax/eventmanagement/match";
};
struct DBRequestGameResult : DBRequestManagementPlain<DBRequestGameResult> {
    static constexpr const char* REQUEST_URL = "/ajax/eventmanagement/game";
};
struct DBRequestGameResultPlayerList : DBRequestManagementPlain<DBRequestGameResultPlayerList> {
    static constexpr const char* REQUEST_URL = "/ajax/eventmanagement/gameresult-playerlist";
};
struct DBRequestAnimationFlag : DBRequestManagementPlain<DBRequestAnimationFlag> {
    static constexpr const char* REQUEST_URL = "/ajax/eventmanagement/animation";
};

class DBRequestCharaList : public DBRequestManagementBase {
public:
    void run(RequestCharaListType feature, Reply onReply, ErrorCallback onError);
};

class DBRequestCharaDetail : public DBRequestManagementBase {
public:
    void run(int64_t userEMCId, Reply onReply, ErrorCallback onError);
};

/// The same with what he asks for.
class DBRequestContractCharaDetail : public DBRequestManagementBase {
public:
    void run(int64_t userEMCId, Reply onReply, ErrorCallback onError);
};

class DBRequestNewContract : public DBRequestManagementBase {
public:
    void run(const std::string& userEMCId, int offeringRate, Reply onReply, ErrorCallback onError);
};

class DBRequestRenewContract : public DBRequestManagementBase {
public:
    void run(const std::string& userEMCId, int offeringRate, Reply onReply, ErrorCallback onError);
};

/// The team as it shall be, and as it was.
class DBRequestLineup : public DBRequestManagementBase {
public:
    void run(const LineupMap& lineup, const PositionMap& pos, const LineupMap& prevLineup,
             const PositionMap& prevPos, bool isFinish, Reply onReply, ErrorCallback onError);
    void run(const CharaList& lineup, const CharaList& pos, const CharaList& prevLineup,
             const CharaList& prevPos, bool isFinish, Reply onReply, ErrorCallback onError);
};

class DBRequestShape : public DBRequestManagementBase {
public:
    void run(const CharaList& rest, const CharaList& training, Reply onReply,
             ErrorCallback onError);
};

/// What is 0 isn't sent.
class DBRequestEnergyRecover : public DBRequestManagementBase {
public:
    void run(RequestEnergyRecoverItemType means, int itemId, int useCount, Reply onReply,
             ErrorCallback onError);
};

class DBRequestRankingList : public DBRequestManagementBase {
public:
    void run(int type, Reply onReply, ErrorCallback onError);
};

class DBRequestUserRanking : public DBRequestManagementBase {
public:
    INNER_ENUM(RequestType, TOP_30 = 1, PLAYER_AROUND_30)

    void run(RequestType feature, Reply onReply, ErrorCallback onError);
};

struct DBRequestCommon {
    /// "1001,0,1003": an empty slot is 0.
    static std::string GetListString(const CharaList& cards);
};

}  // namespace game::Management
