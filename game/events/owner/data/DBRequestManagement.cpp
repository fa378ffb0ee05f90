/*
 * Sends the event's requests that need more than passing on their arguments. Teams and player
 * lists become strings of ids joined by commas, in which the place of an id tells its slot, and a
 * payment loses the parts that are 0. Each run hands its callbacks on to CheckedRequest.
 */
#include "game/events/owner/data/DBRequestManagement.h"

namespace game::Management {

namespace {

/// The cards of the slots from 1 to `last`, also the empty ones.
template <class Map, class Slot>
CharaList CardsAt(const Map& map, Slot last) {
    CharaList cards;
    for (const auto& [slot, card] : map) {
        // Empty slots must stay in the list: leaving one out would move the later ids forward by a
        // slot.
        if (slot <= last) cards.push_back(card);
    }
    return cards;
}

}  // namespace

std::string DBRequestCommon::GetListString(const CharaList& cards) {
    std::string ids;
    for (const Chara& card : cards) {
        // Testing the text is enough to place the commas, as even an empty slot writes a "0". No
        // cards at all give an empty string.
        if (!ids.empty()) ids += ",";
        ids += std::to_string(card ? card->charaId : 0);
    }
    return ids;
}

void DBRequestLineup::run(const Order& order, const Order& prevOrder, bool isFinish, Reply onReply,
                          ErrorCallback onError) {
    // The new team and the previous one go through the same two functions, so their lists match
    // slot by slot. Slots after L_SC2 and L_DH aren't sent.
    const auto lineup = [](const Order& team) {
        return DBRequestCommon::GetListString(CardsAt(team.lineup, DUGOUT_LINEUP::L_SC2));
    };
    const auto positions = [](const Order& team) {
        return DBRequestCommon::GetListString(CardsAt(team.positions, DUGOUT_POSLINEUP::L_DH));
    };
    CheckedRequest::run("/ajax/eventmanagement/order",
                        {{"lineup", lineup(order)},
                         {"pos", positions(order)},
                         {"prevLineup", lineup(prevOrder)},
                         {"prevPos", positions(prevOrder)},
                         {"isFinish", std::string(isFinish ? "1" : "0")}},
                        std::move(onReply), std::move(onError));
}

void DBRequestShape::run(const CharaList& rest, const CharaList& training, Reply onReply,
                         ErrorCallback onError) {
    CheckedRequest::run("/ajax/eventmanagement/shape",
                        {{"rest", DBRequestCommon::GetListString(rest)},
                         {"training", DBRequestCommon::GetListString(training)}},
                        std::move(onReply), std::move(onError));
}

void DBRequestEnergyRecover::run(const EnergyPayment& payment, Reply onReply,
                                 ErrorCallback onError) {
    Args args{
        {"means", int(payment.means)}, {"itemId", payment.itemId}, {"useCount", payment.useCount}};
    // A payment by STAMINA with useCount 2 and itemId 0 thus sends "means" 3 and "useCount" 2, but
    // no "itemId". A means that was never set is dropped in the same way.
    std::erase_if(args, [](const auto& argument) { return argument.second == Value(0); });
    CheckedRequest::run("/ajax/eventmanagement/recover", std::move(args), std::move(onReply),
                        std::move(onError));
}

void DBRequestUserRanking::run(RequestType feature, Reply onReply, ErrorCallback onError) {
    CheckedRequest::run("/ajax/eventmanagement/rankinglist", {{"feature", int(feature)}},
                        std::move(onReply), std::move(onError));
}

}  // namespace game::Management
