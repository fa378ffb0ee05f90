/*
 * Defines the dugout's server calls in two ways. Where each parameter maps straight to one
 * argument, a request is an alias that joins a path with argument types, and those types turn
 * cards, rooms and flags into key and value. Where arguments must be computed or the path chosen,
 * a class has its own run. Either way the base decides whether the cup's mode changes the path, so
 * picking the right base matters as much as the path itself.
 */
#pragma once

#include <string>
#include <vector>

#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/StrengthenCheckData.h"
#include "game/dugout/data/SubAbility.h"
#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

/// What the dugout asks the game server. Screens don't use these but UtilDugout, which also keeps
/// cards and rows up to date.
namespace game::Dugout {

// Helpers without state. OnReceiveResponce serves requests that take their reply as text; the
// others have refusals handled by CheckedRequest.
struct DBRequestCommon {
    /// "1001,1002,0": an empty slot is 0.
    static std::string GetListString(const CharaList& lst);
    /// Hands on the text of a reply, unless that is a refusal: the player reads it first.
    static void OnReceiveResponce(std::string& json, const DBRequest::ReplyCallback& Responce,
                                  const DBRequest::ErrorCallback& Error);
};

// Its run hides the one of CheckedRequest, so a derived request that calls run by its plain name
// gets the cup's path without doing anything for it. Both are protected: callers see just what a
// derived class offers.
class DBRequestDugoutBase : public CheckedRequest {
protected:
    // Requests built on this base share one request id and are told apart by their paths.
    DBRequestDugoutBase() : CheckedRequest(DBRequestId::DUGOUT_REFERENCE) {}

    /// While the dugout shows the cup's team, to that one's path.
    void run(std::string path, Args args, Reply onReply, ErrorCallback onError);
    // Kept apart from run for DBRequestDugout2016Top, which sends its request without that run but
    // needs the same path.
    static std::string PathOf(std::string path);
};

/// For what the cup's dugout has no paths of its own.
class DBRequestSharedDugoutBase : public DBRequestDugoutBase {
protected:
    using CheckedRequest::run;
};

/// The id of a card, a farm room or a sub ability.
template <class T, Letters NAME>
struct IdArg {
    using Type = const T&;

    // Makes one entry of the request: the key comes from the template and the value from the
    // record. The id keeps its own type, so a card's goes out as text and a room's as a number.
    static DBRequest::Args::value_type Of(const T& record) {
        // Tells pointer-like records from plain ones at compile time. A Chara is reached with an
        // arrow, a FarmData or SubAbility with a dot; the branch that doesn't fit isn't compiled.
        if constexpr (requires { record->id; }) {
            // The card is dereferenced without a test, so it must not be null.
            return {NAME.text, record->id};
        } else {
            return {NAME.text, record.id};
        }
    }
};

/// A card's id as a number.
template <Letters NAME>
struct CardNumberArg {
    using Type = const Chara&;

    // The id "1001" is sent as the number 1001. The card must not be null, and std::stoll throws
    // when the id doesn't start with a number or is too large for a long long.
    static DBRequest::Args::value_type Of(const Chara& card) {
        return {NAME.text, std::stoll(card->id)};
    }
};

/// "1" or "0".
template <Letters NAME>
struct FlagArg {
    using Type = bool;

    // Sent as text, not as a JSON boolean, just as the finish argument of
    // DBRequestDugout2016Lineup is.
    static DBRequest::Args::value_type Of(bool flag) { return {NAME.text, flag ? "1" : "0"}; }
};

// For paths that exist for both teams: while the cup's dugout is shown,
// "/ajax/dugout/abilitycheck" becomes "/ajax/subdugout/abilitycheck". The order of the argument
// types is the order in which callers pass the values.
template <Letters PATH, class... Arguments>
using DugoutRequest = RequestTo<DBRequestDugoutBase, PATH, Arguments...>;
// Its base brings back the run of CheckedRequest, so the path is sent as written in either mode.
// With DugoutRequest instead, "/ajax/dugout/showsubability" would turn into a path that the cup's
// dugout doesn't have.
template <Letters PATH, class... Arguments>
using SharedDugoutRequest = RequestTo<DBRequestSharedDugoutBase, PATH, Arguments...>;

using DBRequestDugout2016TeamAbility = DugoutRequest<"/ajax/dugout/abilitycheck">;
using DBRequestDugout2016ActiveAbility = DugoutRequest<"/ajax/dugout/subabilitycheck">;
using DBRequestDugout2016SetAutoServant = DugoutRequest<"/ajax/dugout/autosetservant">;
using DBRequestDugout2016ReleaseAllServant = DugoutRequest<"/ajax/dugout/removeallservant">;
using DBRequestDugout2016GradeUpTop = DugoutRequest<"/ajax/dugout/gradeuptop">;
using DBRequestDugout2016FarmList = DugoutRequest<"/ajax/dugout/roomlist">;
using DBRequestDugout2016TradeStorageUserCharas =
    DugoutRequest<"/ajax/dugout/tradestorageusercharas">;
using DBRequestSOCReinforceList = DugoutRequest<"/ajax/subdugout/reinforcelist">;

using CardId = IdArg<Chara, "ucId">;
using DBRequestDugout2016ChgangeLeader = DugoutRequest<"/ajax/dugout/updateleader", CardId>;
using DBRequestDugout2016SetFirstMascot = DugoutRequest<"/ajax/dugout/firstmascot", CardId>;
using DBRequestDugout2016Mascot = DBRequestDugout2016SetFirstMascot;
using DBRequestDugout2016AbilityRecommend =
    DugoutRequest<"/ajax/dugout/compoabilityrecommend", CardId>;
using DBRequestDugout2016GradeUpRecommend = DugoutRequest<"/ajax/dugout/gradeuprecommend", CardId>;
using DBRequestDugout2016MultipleGradeUpRecommend =
    DugoutRequest<"/ajax/dugout/bulkgradeuprecommend", CardId>;
using DBRequestDugout2016GetMaxAbilityLevel =
    SharedDugoutRequest<"/ajax/dugout/getmaxabilitylevel", CardId>;

// Two cards change their places.
using DBRequestDugout2016PositionBefour =
    DugoutRequest<"/ajax/dugout/abilitydiff", CardNumberArg<"ucid1">, CardNumberArg<"ucid2">>;
using DBRequestDugout2016Position =
    DugoutRequest<"/ajax/dugout/position", CardNumberArg<"ucid1">, CardNumberArg<"ucid2">>;

// Several cards, as GetListString writes them.
using CardIds = Arg<std::string, "ucIds">;
using DBRequestDugout2016AddToTradeStorage = DugoutRequest<"/ajax/dugout/addtradestorage", CardIds>;
using DBRequestDugout2016TradeToBench = DugoutRequest<"/ajax/dugout/removetradestorage", CardIds>;
using DBRequestDugout2016FarmToBench = DugoutRequest<"/ajax/dugout/removestorage", CardIds>;

// … that are gone afterwards, or others.
using FromFarm = FlagArg<"fromFarm">;
using DBRequestDugout2016Sell = DugoutRequest<"/ajax/dugout/sellmulti", CardIds, FromFarm>;
using DBRequestDugout2016SellHighRare =
    DugoutRequest<"/ajax/dugout/sellmulti-highrarity", CardIds, FromFarm>;
using DBRequestDugout2016ConvertToGuidebook =
    DugoutRequest<"/ajax/dugout/convertmulti", CardIds, FromFarm>;
using DBRequestDugout2016ConvertCoachToCoach =
    DugoutRequest<"/ajax/dugout/convertheadcoach", CardIds, FromFarm>;

using FarmId = IdArg<FarmData, "roomId">;
using DBRequestDugout2016ToFarm = DugoutRequest<"/ajax/dugout/addstorage", FarmId, CardIds>;
using DBRequestDugout2016FarmToFarm = DugoutRequest<"/ajax/dugout/movestorage", FarmId, CardIds>;
using DBRequestDugout2016FarmMember = DugoutRequest<"/ajax/dugout/storageusercharas", FarmId>;
using DBRequestDugout2016ChangeFarmName =
    DugoutRequest<"/ajax/dugout/updatestoragename", FarmId, Arg<std::string, "name">>;

using DBRequestDugout2016TradeMessage =
    DugoutRequest<"/ajax/dugout/updatetradestoragemessage", Arg<std::string, "msg">>;
using DBRequestDugout2016ReleaseNGTrade =
    DugoutRequest<"/ajax/dugout/ngtraderelease", Arg<std::string, "ucid">>;

using SubAbilityId = IdArg<SubAbility, "subAbId">;
using DBRequestDugout2016LearnSubAbility =
    DugoutRequest<"/ajax/dugout/learnsubability", CardId, SubAbilityId>;
using DBRequestDugout2016ForgetSubAbility =
    DugoutRequest<"/ajax/dugout/forgetsubability", CardId, SubAbilityId>;
using DBRequestDugout2016SubAbilityMagazineList =
    SharedDugoutRequest<"/ajax/dugout/subabilitymagazines">;
using DBRequestDugout2016SubAbilityList =
    SharedDugoutRequest<"/ajax/dugout/subability", CardId, Arg<int, "star">>;
using DBRequestDugout2016ShowSubAbility =
    SharedDugoutRequest<"/ajax/dugout/showsubability", Arg<int, "subAbId">>;

// Materials come as the screens of card development write them.
using BaseId = IdArg<Chara, "baseId">;
using Materials = Arg<std::string, "materials">;
using DBRequestDugout2016CompoAbility =
    DugoutRequest<"/ajax/dugout/compoability", BaseId, Materials>;
using DBRequestDugout2016GradeUpCheck =
    DugoutRequest<"/ajax/dugout/checkgradeup", BaseId, Materials>;
using DBRequestDugout2016GradeUp =
    DugoutRequest<"/ajax/dugout/gradeup", BaseId, Materials, Arg<std::string, "paramId">>;

/// The whole team. `onReply` gets the text: TopData reads 600 cards faster from that.
class DBRequestDugout2016Top : public DBRequestDugoutBase {
public:
    // Takes a ReplyCallback where the other requests take a Reply. It is called just for a reply
    // that isn't a refusal; a refusal reaches onError after the player has read it.
    void run(ReplyCallback onReply, ErrorCallback onError);
};

// A class rather than an alias because each order is split into line-up, positions and leader.
// Preview and final change send the same arguments except for finish, so prevOrder must stay the
// team from before the change in both.
class DBRequestDugout2016Lineup : public DBRequestDugoutBase {
public:
    /// With `finish` the team is changed, else the reply tells what that would do.
    void run(const Order& order, const Order& prevOrder, bool finish, Reply onReply,
             ErrorCallback onError);
};

// The cup's counterpart to the request above. It sends no leader and no finish flag, so it can't
// ask for a preview.
class DBRequestDugout2016SOCLineup : public DBRequestDugoutBase {
public:
    // The old positions are needed along with the new ones, but the old batting order isn't sent.
    void run(const LineupMap& lineup, const PositionMap& pos, const PositionMap& prevPos,
             Reply onReply, ErrorCallback onError);
};

// Sends just the kind of order that is wanted; no cards go along, so the caller has to take the
// outcome from the reply.
class DBRequestDugout2016AutoOrder : public DBRequestDugoutBase {
public:
    // The number is passed on as text without a check of its range.
    void run(int orderType, Reply onReply, ErrorCallback onError);
};

// Names the slot by its line-up number and the card by its id. The card is dereferenced, so this
// can't be used to empty a slot.
class DBRequestDugout2016SetFirstSubCatcher : public DBRequestDugoutBase {
public:
    /// `type`: 0 the first of them, else the second.
    void run(int type, const Chara& card, Reply onReply, ErrorCallback onError);
};

// If base already has a servant of that type, its id goes along as the one being replaced. It is
// read from base, so pass the newest record, or an outdated id is sent.
class DBRequestDugout2016SetServant : public DBRequestDugoutBase {
public:
    // Both cards must be there, as their ids are read without a test. Taking a servant away is a
    // request of its own.
    void run(const Chara& base, const Chara& servant, ServantType type, Reply onReply,
             ErrorCallback onError);
};

// Takes no servant: the id is looked up in base by type, so call it just for a slot that is
// filled.
class DBRequestDugout2016RemoveServant : public DBRequestDugoutBase {
public:
    void run(const Chara& base, ServantType type, Reply onReply, ErrorCallback onError);
};

// Covers both evolution and the other kinds of strengthening, and picks the path by type.
class DBRequestDugout2016Strengthen : public DBRequestDugoutBase {
public:
    // The ids in mateIds come already joined, in the form that GetListString writes. For evolution
    // the slots are ignored.
    void run(const std::string& baseId, const std::string& mateIds,
             const std::vector<StrengthenSPType>& slots, StrengthenType type, Reply onReply,
             ErrorCallback onError);
};

// Asks about a strengthening beforehand. Pass the same type as for the real one, since it picks
// between the two check paths in the same way; the chosen slots aren't part of the question.
class DBRequestDugout2016StrengthenCheck : public DBRequestDugoutBase {
public:
    void run(const std::string& baseId, const std::string& mateIds, StrengthenType type,
             Reply onReply, ErrorCallback onError);
};

// Belongs to the cup alone, so its path doesn't depend on the mode.
class DBRequestSOCReinforce : public DBRequestDugoutBase {
public:
    // Several ids go out in one request, joined with commas: 3 and 7 become "3,7".
    void run(const std::vector<int>& ids, Reply onReply, ErrorCallback onError);
};

}  // namespace game::Dugout
