/*
 * Names the event's requests with their paths and argument names. Those that pass their arguments
 * on as they are need just an alias of RequestTo; the classes with a run of their own first turn
 * teams, lists, enums or payments into what is sent. All share one base, which sets the request id
 * and the scene to go to after a refusal. The argument names and the numbers of the enums are part
 * of what the server gets, so changing them here changes the request.
 */
#pragma once

#include "game/app/SceneType.h"
#include "game/events/owner/data/CharaData.h"
#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

/// The requests of the event. ManagementUtil makes them.
namespace game::Management {

// Counted on from 1, so RENEW_CONTRACT is 2 and NEW_CONTRACT is 3. The value goes out as
// "feature"; a new entry in the middle would shift those after it.
ENUM(RequestCharaListType, ALL = 1, RENEW_CONTRACT, NEW_CONTRACT)
/// How energy is paid for.
ENUM(RequestEnergyRecoverItemType, ITEM = 1, BRIXABALL, STAMINA, STAMINA_HALF, COST, COST_HALF)

/// After a refusal the event starts afresh.
class DBRequestManagementBase : public CheckedRequest {
protected:
    // Protected, as the base has no path and is there to be derived from.
    DBRequestManagementBase()
        : CheckedRequest(DBRequestId::MANAGEMENT_EVENT, SceneType::MANAGEMENT_ROOT) {}
};

using DBRequestTop = RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/top">;
using DBRequestOffice = RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/office">;
using DBRequestStartEvent = RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/starter">;
using DBRequestMatch = RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/match">;
using DBRequestGameResult = RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/game">;
using DBRequestGameResultPlayerList =
    RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/gameresult-playerlist">;
using DBRequestAnimationFlag =
    RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/animation">;

using DBRequestCharaList = RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/playerlist",
                                     Arg<RequestCharaListType, "feature">>;
using DBRequestCharaDetail = RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/carddetail",
                                       Arg<int64_t, "userEMCId">>;
/// The same with what he asks for.
using DBRequestContractCharaDetail =
    RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/contract-carddetail",
              Arg<int64_t, "userEMCId">>;
using DBRequestNewContract = RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/contract",
                                       Arg<std::string, "userEMCId">, Arg<int, "offeringRate">>;
using DBRequestRenewContract = RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/renew",
                                         Arg<std::string, "userEMCId">, Arg<int, "offeringRate">>;

/// The team as it shall be, and as it was.
class DBRequestLineup : public DBRequestManagementBase {
public:
    // Both orders are sent in full, so the caller has to keep the team as it was before the
    // change.
    void run(const Order& order, const Order& prevOrder, bool isFinish, Reply onReply,
             ErrorCallback onError);
};

class DBRequestShape : public DBRequestManagementBase {
public:
    void run(const CharaList& rest, const CharaList& training, Reply onReply,
             ErrorCallback onError);
};

/// What energy costs.
struct EnergyPayment {
    // Starts as 0, which is none of the named means, so the caller has to set it.
    RequestEnergyRecoverItemType means{};
    int itemId = 0;
    int useCount = 0;
};

/// What is 0 isn't sent.
class DBRequestEnergyRecover : public DBRequestManagementBase {
public:
    void run(const EnergyPayment& payment, Reply onReply, ErrorCallback onError);
};

using DBRequestRankingList =
    RequestTo<DBRequestManagementBase, "/ajax/eventmanagement/ranking-list", Arg<int, "type">>;

// Sends its enum as a plain number: TOP_30 goes out as "feature" 1, PLAYER_AROUND_30 as 2.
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
