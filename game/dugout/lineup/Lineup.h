#pragma once

#include "game/dugout/lineup/LineupOf.h"
#include "game/dugout/lists/DugoutCharaDataListUI.h"

namespace game {

/// The player's team while he changes it, with its captain.
class Lineup : public LineupOf<Dugout::LineupMap, Dugout::PositionMap> {
public:
    using Row = DugoutCharaDataListUI;

    /// Begins with the stored team.
    void Reset();

    Dugout::Order GetOrder() const { return {m_LineupOrder, m_PositionOrder, m_Leader}; }
    const Chara& Leader() const { return m_Leader; }

    void ChangeCharaLineup(const Row& row1, const Row& row2, bool bForceBattingOrder);
    /// The rows' slots, too. Who replaces the captain becomes captain.
    void ChangeCharaPos(Row& row1, Row& row2);
    /// From the bench or another slot into an empty one. Who bats now and didn't gets the first
    /// free place in the order.
    void Move(Row& comer, Row& emptySlot);

private:
    Chara m_Leader;
};

}  // namespace game
