/*
 * Turns cards, slots and types into the arguments of the dugout's server calls and sends them. The
 * run methods name the ordinary path, and DBRequestDugoutBase::run passes it through PathOf, which
 * leads to the cup's path while DugoutData::bSOC is set. That flag is read at the moment of
 * sending, so it must be right before a request starts. The whole-team request goes another way:
 * it takes the reply as text and has OnReceiveResponce look for a refusal.
 */
#include "game/dugout/data/DugoutRequests.h"

#include <fmt/ranges.h>

#include <iterator>

namespace game::Dugout {

namespace {

/// In the order of the slots.
template <class Slot>
CharaList CardsAt(const SlotMap<Slot>& map, Slot last) {
    CharaList cards;
    // Slots count from 1 and the last one is included. Empty slots aren't skipped, because an id's
    // place in the list tells its slot: in "1001,0,1003" slot 2 is empty.
    for (int slot = 1; slot <= int(last); ++slot) cards.push_back(map[Slot(slot)]);
    return cards;
}

std::string IdOf(const Chara& card) {
    return card ? card->id : "0";
}

/// The cup's team by position, as its server lists it.
std::string CupIds(const PositionMap& positions) {
    using enum DUGOUT_POSLINEUP;
    // This sequence is part of the request: the list has 19 entries, and moving one would put
    // cards at other positions.
    CharaList cards;
    for (const DUGOUT_POSLINEUP slot :
         {L_1B, L_2B, L_3B, L_C, L_SS, L_LF, L_CF, L_RF, L_DH, L_MASCOT1, L_P1_1, L_P1_2, L_P1_3,
          L_P1_4, L_P2_1, L_P2_2, L_P2_3, L_P2_4, L_P3}) {
        cards.push_back(positions[slot]);
    }
    return DBRequestCommon::GetListString(cards);
}

// Spelled out instead of casting the enum, so that reordering ServantType can't change what is
// sent. A type without a slot gives -1.
int SlotNumber(ServantType type) {
    switch (type) {
        case ServantType::RA:
            return 0;
        case ServantType::PLAYER:
            return 1;
        case ServantType::PRIZE:
            return 2;
        case ServantType::COACHING:
            return 3;
        default:
            return -1;
    }
}

}  // namespace

std::string DBRequestCommon::GetListString(const CharaList& lst) {
    std::vector<std::string> ids;
    // IdOf accepts an empty slot, so the list may contain null cards. An empty list gives an empty
    // string.
    std::ranges::transform(lst, std::back_inserter(ids), IdOf);
    return fmt::format("{}", fmt::join(ids, ","));
}

void DBRequestCommon::OnReceiveResponce(std::string& json, const DBRequest::ReplyCallback& Responce,
                                        const DBRequest::ErrorCallback& Error) {
    // Spares parsing a whole team for this.
    const bool suspicious = json.find("\"errorMsg\"") != std::string::npos ||
                            json.find("\"failedMsg\"") != std::string::npos;
    // The search for the two keys is just a cheap first sieve, as such text may also occur in a
    // harmless reply. RefusalOf decides on the parsed reply.
    const auto refusal = suspicious ? CheckedRequest::RefusalOf(JSONElement(json)) : std::nullopt;
    if (!refusal) {
        if (Responce) Responce(json);
        return;
    }
    // Responce isn't called on this way. Its copy keeps what it captured alive until the player
    // has read the message, and Error follows after that.
    CheckedRequest::ShowRefusal(*refusal, [Error, waits = Responce, text = *refusal] {
        if (Error) Error(0, text);
    });
}

std::string DBRequestDugoutBase::PathOf(std::string path) {
    // A path that already names the cup's dugout stays as it is, so it can't get the prefix twice.
    if (!DugoutData::bSOC || path.find("subdugout") != std::string::npos) return path;
    // Replacing no characters inserts the prefix: "/ajax/dugout/top" becomes
    // "/ajax/subdugout/top". The path must contain "dugout", or replace throws std::out_of_range.
    return path.replace(path.find("dugout"), 0, "sub");
}

void DBRequestDugoutBase::run(std::string path, Args args, Reply onReply, ErrorCallback onError) {
    CheckedRequest::run(PathOf(std::move(path)), std::move(args), std::move(onReply),
                        std::move(onError));
}

void DBRequestDugout2016Top::run(ReplyCallback onReply, ErrorCallback onError) {
    // Both callbacks are copied into the lambda, since the reply arrives after this method has
    // returned.
    const auto check = [onReply, onError](std::string& json) {
        DBRequestCommon::OnReceiveResponce(json, onReply, onError);
    };
    // This skips DBRequestDugoutBase::run to get the raw text, so PathOf has to be applied by
    // hand.
    DBRequest::run(PathOf("/ajax/dugout/top"), {}, check, onError);
}

void DBRequestDugout2016Lineup::run(const Order& order, const Order& prevOrder, bool finish,
                                    Reply onReply, ErrorCallback onError) {
    // The line-up reaches to the second substitute catcher, while the positions below end at L_DH.
    const auto lineup = [](const Order& team) {
        return DBRequestCommon::GetListString(CardsAt(team.lineup, DUGOUT_LINEUP::L_SC2));
    };
    const auto positions = [](const Order& team) {
        return DBRequestCommon::GetListString(CardsAt(team.positions, DUGOUT_POSLINEUP::L_DH));
    };
    // Old and new order go out together, in the same format. A missing leader is sent as "0".
    const Args args{{"lineup", lineup(order)},         {"pos", positions(order)},
                    {"leader", IdOf(order.leader)},    {"prevLineup", lineup(prevOrder)},
                    {"prevPos", positions(prevOrder)}, {"prevLeader", IdOf(prevOrder.leader)},
                    {"finish", finish ? "1" : "0"}};
    DBRequestDugoutBase::run("/ajax/dugout/position2", args, onReply, onError);
}

void DBRequestDugout2016SOCLineup::run(const LineupMap& lineup, const PositionMap& pos,
                                       const PositionMap& prevPos, Reply onReply,
                                       ErrorCallback onError) {
    // The cup's batting order ends at L_9; the other players are told by position alone.
    const CharaList order = CardsAt(lineup, DUGOUT_LINEUP::L_9);
    // The first list is the team before the change and the second the team after it. Swapping them
    // would ask for the reverse change.
    const Args args{{"ucids1", CupIds(prevPos)},
                    {"ucids2", CupIds(pos)},
                    {"battingOrderUcIds", DBRequestCommon::GetListString(order)}};
    DBRequestDugoutBase::run("/ajax/subdugout/position", args, onReply, onError);
}

void DBRequestDugout2016AutoOrder::run(int orderType, Reply onReply, ErrorCallback onError) {
    DBRequestDugoutBase::run("/ajax/dugout/autoorder", {{"type", std::to_string(orderType)}},
                             onReply, onError);
}

void DBRequestDugout2016SetFirstSubCatcher::run(int type, const Chara& card, Reply onReply,
                                                ErrorCallback onError) {
    // The slot is sent as its enum number, so the values of DUGOUT_LINEUP are part of the request.
    const auto slot = type == 0 ? DUGOUT_LINEUP::L_SC1 : DUGOUT_LINEUP::L_SC2;
    DBRequestDugoutBase::run("/ajax/dugout/firstsubcatcher",
                             {{"ucId", card->id}, {"lineup", int(slot)}}, onReply, onError);
}

void DBRequestDugout2016SetServant::run(const Chara& base, const Chara& servant, ServantType type,
                                        Reply onReply, ErrorCallback onError) {
    Args args{{"ucId", servant->id}, {"masterUCId", base->id}, {"slot", SlotNumber(type)}};
    const std::string before = base->GetServantId(type);
    // The key is left out when the slot was empty, instead of being sent without a value.
    if (!before.empty()) args["oldServantId"] = before;
    DBRequestDugoutBase::run("/ajax/dugout/setservant", args, onReply, onError);
}

void DBRequestDugout2016RemoveServant::run(const Chara& base, ServantType type, Reply onReply,
                                           ErrorCallback onError) {
    // The servant is found through its master, so base must still be the record in which it is
    // set. The slot is 0 for RA and 1 for the other types here, unlike the numbers of SlotNumber.
    const Args args{{"ucId", base->GetServantId(type)},
                    {"masterUCId", base->id},
                    {"slot", type == ServantType::RA ? 0 : 1}};
    DBRequestDugoutBase::run("/ajax/dugout/removeservant", args, onReply, onError);
}

void DBRequestDugout2016Strengthen::run(const std::string& baseId, const std::string& mateIds,
                                        const std::vector<StrengthenSPType>& slots,
                                        StrengthenType type, Reply onReply, ErrorCallback onError) {
    Args args{{"baseId", baseId}, {"mateIds", mateIds}};
    // Evolution has a path of its own and takes neither slots nor from, so it leaves before these
    // are added.
    if (type == StrengthenType::EVOLUTION) {
        return DBRequestDugoutBase::run("/ajax/dugout/evolution", args, onReply, onError);
    }
    std::vector<int> numbers;
    for (const StrengthenSPType slot : slots) numbers.push_back(int(slot));
    // The enum values are joined as numbers, such as "1,3"; no chosen slots give an empty string.
    args["slots"] = fmt::format("{}", fmt::join(numbers, ","));
    args["from"] = int(type);
    DBRequestDugoutBase::run("/ajax/dugout/compo", args, onReply, onError);
}

void DBRequestDugout2016StrengthenCheck::run(const std::string& baseId, const std::string& mateIds,
                                             StrengthenType type, Reply onReply,
                                             ErrorCallback onError) {
    Args args{{"baseId", baseId}, {"mateIds", mateIds}};
    if (type == StrengthenType::EVOLUTION) {
        return DBRequestDugoutBase::run("/ajax/dugout/checkevolution", args, onReply, onError);
    }
    // As with the strengthening itself, from is sent just on the path that isn't for evolution.
    args["from"] = int(type);
    DBRequestDugoutBase::run("/ajax/dugout/checkcompo", args, onReply, onError);
}

void DBRequestSOCReinforce::run(const std::vector<int>& ids, Reply onReply, ErrorCallback onError) {
    // The path names the cup's dugout outright, so it is the same whether or not bSOC is set.
    DBRequestDugoutBase::run("/ajax/subdugout/reinforce",
                             {{"ids", fmt::format("{}", fmt::join(ids, ","))}}, onReply, onError);
}

}  // namespace game::Dugout
