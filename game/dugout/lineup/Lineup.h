#pragma once

#include "game/dugout/lists/DugoutCharaDataListUI.h"

namespace game {

/// A team that the player is changing. The stored one stays as it is until the server has agreed.
/// Each exchange, made twice with the same rows, leaves all as it was.
class Lineup {
public:
    using Chara = Dugout::Chara;
    using Row = DugoutCharaDataListUI;

    /// Begins with the stored team.
    void Reset();

    const Dugout::LineupMap& GetLineup() const { return m_LineupOrder; }
    const Dugout::PositionMap& GetPosLineup() const { return m_PositionOrder; }
    const Chara& Leader() const { return m_Leader; }
    /// Where a card stands; L_NONE when it doesn't.
    Dugout::DUGOUT_LINEUP GetCharaLineup(const Chara& card) const;
    Dugout::DUGOUT_POSLINEUP GetCharaPos(const Chara& card) const;

    /// Their places in the order. Two who bat keep theirs, unless `bForceBattingOrder`.
    void ChangeCharaLineup(const Row& row1, const Row& row2, bool bForceBattingOrder);
    /// Their places on the field, and the rows' slots. Who replaces the captain becomes captain.
    void ChangeCharaPos(Row& row1, Row& row2);
    /// Both at once, to see what it would do: no row knows of it.
    void Exchange(const Chara& card1, const Chara& card2);

private:
    void ExchangePlaces(const Chara& card1, const Chara& card2, bool bForceBattingOrder);
    void ExchangeSlots(const Chara& card1, const Chara& card2);

    Dugout::LineupMap m_LineupOrder;
    Dugout::PositionMap m_PositionOrder;
    Chara m_Leader;
};

}  // namespace game
