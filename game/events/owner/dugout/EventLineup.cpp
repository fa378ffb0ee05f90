/*
 * Works on two maps that describe one team: the order of players by lineup place, and the players
 * by position slot. Changes are made on a copy and compared with the stored team by card, not by
 * record object, so renewed records alone don't count as a change.
 */
#include "game/events/owner/dugout/EventLineup.h"

#include <algorithm>

#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"

namespace game::Management {

namespace {

template <class Map>
bool AreSame(const Map& map, const Map& other) {
    // The slots are compared pair by pair in map order. Two empty slots are the same, an empty and
    // a filled one are not.
    return std::ranges::equal(map, other, [](const auto& slot, const auto& otherSlot) {
        const Chara &card = slot.second, &otherCard = otherSlot.second;
        return card && otherCard ? IsSameCard(*card, *otherCard) : card == otherCard;
    });
}

template <class Map>
void RenewCards(Map& map, const CharaList& players) {
    for (const Chara& card : players) map.Set(map.Find(*card), card);
}

}  // namespace

EventLineup EventLineup::Stored() {
    EventLineup team;
    team.m_LineupOrder = ManagementData::CharaList_().LineupOrder;
    team.m_PositionOrder = ManagementData::CharaList_().PositionOrder;
    return team;
}

// Both maps have to get the card, or order and position would disagree about him.
void EventLineup::Put(const Chara& card, DUGOUT_LINEUP lineup, DUGOUT_POSLINEUP slot) {
    m_LineupOrder.Set(lineup, card);
    m_PositionOrder.Set(slot, card);
}

void EventLineup::Renew(const CharaList& players) {
    RenewCards(m_LineupOrder, players);
    RenewCards(m_PositionOrder, players);
}

void EventLineup::Mark(const CharaList& players) const {
    // The records are shared, so whoever holds them sees the new places, although the team itself
    // is const. Outside the batting places pos becomes 0.
    for (const Chara& card : players) {
        const DUGOUT_LINEUP place = m_LineupOrder.Find(*card);
        card->lineup = int(place);
        card->pos = IsBattingPlace(place) ? int(m_PositionOrder.Find(*card)) : 0;
    }
}

DUGOUT_LINEUP EventLineup::FirstFreeBattingPlace() const {
    for (const auto& [place, card] : m_LineupOrder) {
        if (IsBattingPlace(place) && !card) return place;
    }
    return DUGOUT_LINEUP::L_NONE;
}

bool EventLineup::IsSame(const EventLineup& other) const {
    // Two batters who trade only their places in the order make a difference too, even if each
    // keeps his position.
    return AreSame(m_LineupOrder, other.m_LineupOrder) &&
           AreSame(m_PositionOrder, other.m_PositionOrder);
}

int EventLineup::CalcTotalCapa() const {
    return ManagementUtil::CalcTotalCapa(m_LineupOrder, m_PositionOrder);
}

}  // namespace game::Management
