#pragma once

#include <type_traits>
#include <utility>

#include "game/dugout/data/DugoutSlots.h"

namespace game {

/// Where the cards of a team stand while the player changes it. What is stored stays as it is until
/// the server has agreed. Each exchange, made twice with the same cards, leaves all as it was.
///
/// The maps are those of the dugout, or of an event with cards of its own: by DUGOUT_LINEUP and by
/// DUGOUT_POSLINEUP, like Dugout::SlotMap.
template <class LineupMap, class PositionMap>
class LineupOf {
public:
    using Chara = std::remove_cvref_t<decltype(std::declval<const LineupMap&>()[{}])>;

    const LineupMap& GetLineup() const { return m_LineupOrder; }
    const PositionMap& GetPosLineup() const { return m_PositionOrder; }
    /// Where a card stands; L_NONE when it doesn't.
    Dugout::DUGOUT_LINEUP GetCharaLineup(const Chara& card) const {
        return card ? m_LineupOrder.Find(*card) : Dugout::DUGOUT_LINEUP::L_NONE;
    }
    Dugout::DUGOUT_POSLINEUP GetCharaPos(const Chara& card) const {
        return card ? m_PositionOrder.Find(*card) : Dugout::DUGOUT_POSLINEUP::L_NONE;
    }

    /// Their places in the order. Two who bat keep theirs, unless `bForceBattingOrder`.
    void ExchangePlaces(const Chara& card1, const Chara& card2, bool bForceBattingOrder) {
        const auto place1 = GetCharaLineup(card1), place2 = GetCharaLineup(card2);
        if (!bForceBattingOrder && IsBattingPlace(place1) && IsBattingPlace(place2)) return;
        m_LineupOrder.Set(place1, card2);
        m_LineupOrder.Set(place2, card1);
    }
    /// Their places on the field.
    void ExchangeSlots(const Chara& card1, const Chara& card2) {
        const auto slot1 = GetCharaPos(card1), slot2 = GetCharaPos(card2);
        m_PositionOrder.Set(slot1, card2);
        m_PositionOrder.Set(slot2, card1);
    }
    void Exchange(const Chara& card1, const Chara& card2) {
        ExchangePlaces(card1, card2, false);
        ExchangeSlots(card1, card2);
    }

    static bool IsBattingPlace(Dugout::DUGOUT_LINEUP place) {
        return place >= Dugout::DUGOUT_LINEUP::L_1 && place <= Dugout::DUGOUT_LINEUP::L_9;
    }

protected:
    LineupMap m_LineupOrder;
    PositionMap m_PositionOrder;
};

}  // namespace game
