#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/StrengthenCheckData.h"
#include "game/dugout/data/SubAbility.h"
#include "game/ui/CheckedRequest.h"

/// What the dugout asks the game server. Screens don't use these but UtilDugout, which also keeps
/// cards and rows up to date.
namespace game::Dugout {

struct DBRequestCommon {
    /// "1001,1002,0": an empty slot is 0.
    static std::string GetListString(const CharaList& lst);
    /// Hands on the text of a reply, unless that is a refusal: the player reads it first.
    static void OnReceiveResponce(std::string& json, const DBRequest::ReplyCallback& Responce,
                                  const DBRequest::ErrorCallback& Error);
};

class DBRequestDugoutBase : public CheckedRequest {
protected:
    DBRequestDugoutBase() : CheckedRequest(DBRequestId::DUGOUT_REFERENCE) {}

    /// While the dugout shows the cup's team, to that one's path.
    void run(std::string path, Args args, Reply onReply, ErrorCallback onError);
    static std::string PathOf(std::string path);
    static std::string Flag(bool flag) { return flag ? "1" : "0"; }
};

template <size_t SIZE>
struct RequestPath {
    constexpr RequestPath(const char (&path)[SIZE]) { std::copy_n(path, SIZE, text); }
    char text[SIZE];
};

template <RequestPath PATH>
class PlainRequest : public DBRequestDugoutBase {
public:
    void run(Reply onReply, ErrorCallback onError) {
        DBRequestDugoutBase::run(PATH.text, {}, onReply, onError);
    }
};
using DBRequestDugout2016TeamAbility = PlainRequest<"/ajax/dugout/abilitycheck">;
using DBRequestDugout2016ActiveAbility = PlainRequest<"/ajax/dugout/subabilitycheck">;
using DBRequestDugout2016SetAutoServant = PlainRequest<"/ajax/dugout/autosetservant">;
using DBRequestDugout2016ReleaseAllServant = PlainRequest<"/ajax/dugout/removeallservant">;
using DBRequestDugout2016GradeUpTop = PlainRequest<"/ajax/dugout/gradeuptop">;
using DBRequestDugout2016FarmList = PlainRequest<"/ajax/dugout/roomlist">;
using DBRequestDugout2016TradeStorageUserCharas =
    PlainRequest<"/ajax/dugout/tradestorageusercharas">;
using DBRequestSOCReinforceList = PlainRequest<"/ajax/subdugout/reinforcelist">;

template <RequestPath PATH>
class CardRequest : public DBRequestDugoutBase {
public:
    void run(const Chara& card, Reply onReply, ErrorCallback onError) {
        DBRequestDugoutBase::run(PATH.text, {{"ucId", card->id}}, onReply, onError);
    }
};
using DBRequestDugout2016ChgangeLeader = CardRequest<"/ajax/dugout/updateleader">;
using DBRequestDugout2016SetFirstMascot = CardRequest<"/ajax/dugout/firstmascot">;
using DBRequestDugout2016Mascot = DBRequestDugout2016SetFirstMascot;
using DBRequestDugout2016AbilityRecommend = CardRequest<"/ajax/dugout/compoabilityrecommend">;
using DBRequestDugout2016GradeUpRecommend = CardRequest<"/ajax/dugout/gradeuprecommend">;
using DBRequestDugout2016MultipleGradeUpRecommend =
    CardRequest<"/ajax/dugout/bulkgradeuprecommend">;

/// Two cards change their places.
template <RequestPath PATH>
class SwapRequest : public DBRequestDugoutBase {
public:
    void run(const Chara& first, const Chara& second, Reply onReply, ErrorCallback onError) {
        const Args args{{"ucid1", std::stoll(first->id)}, {"ucid2", std::stoll(second->id)}};
        DBRequestDugoutBase::run(PATH.text, args, onReply, onError);
    }
};
using DBRequestDugout2016PositionBefour = SwapRequest<"/ajax/dugout/abilitydiff">;
using DBRequestDugout2016Position = SwapRequest<"/ajax/dugout/position">;

/// Those below take several cards as GetListString writes them.
template <RequestPath PATH>
class CardsRequest : public DBRequestDugoutBase {
public:
    void run(const std::string& ucIds, Reply onReply, ErrorCallback onError) {
        DBRequestDugoutBase::run(PATH.text, {{"ucIds", ucIds}}, onReply, onError);
    }
};
using DBRequestDugout2016AddToTradeStorage = CardsRequest<"/ajax/dugout/addtradestorage">;
using DBRequestDugout2016TradeToBench = CardsRequest<"/ajax/dugout/removetradestorage">;
using DBRequestDugout2016FarmToBench = CardsRequest<"/ajax/dugout/removestorage">;

/// The cards are gone afterwards, or others.
template <RequestPath PATH>
class DisposalRequest : public DBRequestDugoutBase {
public:
    void run(const std::string& ucIds, bool fromFarm, Reply onReply, ErrorCallback onError) {
        const Args args{{"ucIds", ucIds}, {"fromFarm", Flag(fromFarm)}};
        DBRequestDugoutBase::run(PATH.text, args, onReply, onError);
    }
};
using DBRequestDugout2016Sell = DisposalRequest<"/ajax/dugout/sellmulti">;
using DBRequestDugout2016SellHighRare = DisposalRequest<"/ajax/dugout/sellmulti-highrarity">;
using DBRequestDugout2016ConvertToGuidebook = DisposalRequest<"/ajax/dugout/convertmulti">;
using DBRequestDugout2016ConvertCoachToCoach = DisposalRequest<"/ajax/dugout/convertheadcoach">;

template <RequestPath PATH>
class FarmCardsRequest : public DBRequestDugoutBase {
public:
    void run(const FarmData& farm, const std::string& ucIds, Reply onReply, ErrorCallback onError) {
        const Args args{{"roomId", farm.id}, {"ucIds", ucIds}};
        DBRequestDugoutBase::run(PATH.text, args, onReply, onError);
    }
};
using DBRequestDugout2016ToFarm = FarmCardsRequest<"/ajax/dugout/addstorage">;
using DBRequestDugout2016FarmToFarm = FarmCardsRequest<"/ajax/dugout/movestorage">;

template <RequestPath PATH>
class SubAbilityRequest : public DBRequestDugoutBase {
public:
    void run(const Chara& card, const SubAbility& subAbility, Reply onReply,
             ErrorCallback onError) {
        const Args args{{"subAbId", subAbility.id}, {"ucId", card->id}};
        DBRequestDugoutBase::run(PATH.text, args, onReply, onError);
    }
};
using DBRequestDugout2016LearnSubAbility = SubAbilityRequest<"/ajax/dugout/learnsubability">;
using DBRequestDugout2016ForgetSubAbility = SubAbilityRequest<"/ajax/dugout/forgetsubability">;

/// The whole team. `onReply` gets the text: TopData reads 600 cards faster from that.
class DBRequestDugout2016Top : public DBRequestDugoutBase {
public:
    void run(ReplyCallback onReply, ErrorCallback onError);
};

class DBRequestDugout2016Lineup : public DBRequestDugoutBase {
public:
    /// With `finish` the team is changed, else the reply tells what that would do.
    void run(const LineupMap& lineup, const PositionMap& pos, const Chara& leader,
             const LineupMap& prevLineup, const PositionMap& prevPos, const Chara& prevLeader,
             bool finish, Reply onReply, ErrorCallback onError);
    /// The same for cards in the order of their slots.
    void run(const CharaList& lineup, const CharaList& pos, const Chara& leader,
             const CharaList& prevLineup, const CharaList& prevPos, const Chara& prevLeader,
             bool finish, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016SOCLineup : public DBRequestDugoutBase {
public:
    void run(const LineupMap& lineup, const PositionMap& pos, const PositionMap& prevPos,
             Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016AutoOrder : public DBRequestDugoutBase {
public:
    void run(int orderType, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016SetFirstSubCatcher : public DBRequestDugoutBase {
public:
    /// `type`: 0 the first of them, else the second.
    void run(int type, const Chara& card, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016SetServant : public DBRequestDugoutBase {
public:
    void run(const Chara& base, const Chara& servant, ServantType type, Reply onReply,
             ErrorCallback onError);
};

class DBRequestDugout2016RemoveServant : public DBRequestDugoutBase {
public:
    void run(const Chara& base, ServantType type, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016Strengthen : public DBRequestDugoutBase {
public:
    void run(const std::string& baseId, const std::string& mateIds,
             const std::vector<StrengthenSPType>& slots, StrengthenType type, Reply onReply,
             ErrorCallback onError);
};

class DBRequestDugout2016StrengthenCheck : public DBRequestDugoutBase {
public:
    void run(const std::string& baseId, const std::string& mateIds, StrengthenType type,
             Reply onReply, ErrorCallback onError);
};

/// Materials come as the screens of card development write them.
class DBRequestDugout2016CompoAbility : public DBRequestDugoutBase {
public:
    void run(const Chara& base, const std::string& materials, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016GradeUpCheck : public DBRequestDugoutBase {
public:
    void run(const Chara& base, const std::string& materials, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016GradeUp : public DBRequestDugoutBase {
public:
    void run(const Chara& base, const std::string& materials, const std::string& paramId,
             Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016FarmMember : public DBRequestDugoutBase {
public:
    void run(const FarmData& farm, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016ChangeFarmName : public DBRequestDugoutBase {
public:
    void run(const FarmData& farm, const std::string& name, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016TradeMessage : public DBRequestDugoutBase {
public:
    void run(const std::string& msg, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016ReleaseNGTrade : public DBRequestDugoutBase {
public:
    void run(const std::string& ucid, Reply onReply, ErrorCallback onError);
};

class DBRequestSOCReinforce : public DBRequestDugoutBase {
public:
    void run(const std::vector<int>& ids, Reply onReply, ErrorCallback onError);
};

// The cup's dugout has no paths of its own for these.

class DBRequestDugout2016GetMaxAbilityLevel : public DBRequestDugoutBase {
public:
    void run(const Chara& card, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016SubAbilityMagazineList : public DBRequestDugoutBase {
public:
    void run(Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016SubAbilityList : public DBRequestDugoutBase {
public:
    void run(const Chara& card, int star, Reply onReply, ErrorCallback onError);
};

class DBRequestDugout2016ShowSubAbility : public DBRequestDugoutBase {
public:
    void run(int subAbilityId, Reply onReply, ErrorCallback onError);
};

}  // namespace game::Dugout
