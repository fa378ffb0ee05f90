/*
 * Works on a copy of the stored team: Reset fills it, and the other methods exchange two cards or
 * move one into an empty slot. The order, the field slots and the captain are kept apart, so a
 * change on the field also has to update the rows and, where needed, the other two.
 */
#include "game/dugout/lineup/Lineup.h"

#include <algorithm>

#include "game/dugout/data/DugoutData.h"

namespace game {

using namespace Dugout;

void Lineup::Reset() {
    if (!DugoutData::topData) return;
    const MemberData& stored = DugoutData::topData->memberData;
    m_LineupOrder = stored.LineupOrder;
    m_PositionOrder = stored.PositionOrder;
    m_Leader = DugoutData::bSOC ? stored.SubDugoutLeader : stored.Leader;
}

void Lineup::ChangeCharaLineup(const Row& row1, const Row& row2, bool bForceBattingOrder) {
    ExchangePlaces(row1.GetCharaData(), row2.GetCharaData(), bForceBattingOrder);
}

void Lineup::ChangeCharaPos(Row& row1, Row& row2) {
    const Chara card1 = row1.GetCharaData(), card2 = row2.GetCharaData();
    // Read before the exchange, which changes what GetCharaPos returns; the rows and the captain's
    // test below need the old slots.
    const auto slot1 = GetCharaPos(card1), slot2 = GetCharaPos(card2);
    ExchangeSlots(card1, card2);

    const auto succeed = [this](Row& captain, Row& next) {
        m_Leader = next.GetCharaData();
        captain.SetLeader(false);
        next.SetLeader(true);
    };
    // The captaincy passes on when the captain leaves the field, not when two fielders swap. The
    // second test must stay an else: m_Leader has changed by then.
    if (m_Leader && row1.IsSameCharaData(m_Leader) && slot2 == DUGOUT_POSLINEUP::L_NONE) {
        succeed(row1, row2);
    } else if (m_Leader && row2.IsSameCharaData(m_Leader) && slot1 == DUGOUT_POSLINEUP::L_NONE) {
        succeed(row2, row1);
    }
    row1.SetPosLineup(slot2);
    row2.SetPosLineup(slot1);
}

void Lineup::Move(Row& comer, Row& emptySlot) {
    const Chara card = comer.GetCharaData();
    const DUGOUT_POSLINEUP from = GetCharaPos(card), to = emptySlot.GetPosLineup();
    m_PositionOrder.Set(from, nullptr);
    m_PositionOrder.Set(to, card);
    comer.SetPosLineup(to);
    emptySlot.SetPosLineup(from);

    const DUGOUT_LINEUP place = GetCharaLineup(card);
    const bool bats = to <= DUGOUT_POSLINEUP::L_DH;
    // Who already bats keeps that place in the order.
    if (bats && IsBattingPlace(place)) return;
    m_LineupOrder.Set(place, nullptr);
    const auto free = std::ranges::find_if(m_LineupOrder, [bats, to](const auto& entry) {
        // A card that doesn't bat takes the place with the same number as its slot, so both enums
        // must agree there.
        return bats ? !entry.second : int(entry.first) == int(to);
    });
    if (free != m_LineupOrder.end()) free->second = card;
}

}  // namespace game
