#pragma once

#include "game/dugout/lineup/LineupOf.h"
#include "game/events/owner/data/CharaData.h"

namespace game::Management {

/// The owner's team as it stands in his dugout.
class EventLineup : public LineupOf<LineupMap, PositionMap> {
public:
    /// The team that the server has stored.
    static EventLineup Stored();

    Order GetOrder() const { return {m_LineupOrder, m_PositionOrder}; }

    /// Fills an empty slot, and his place in the order.
    void Put(const Chara& card, DUGOUT_LINEUP lineup, DUGOUT_POSLINEUP slot);
    /// The same players, by the newest records.
    void Renew(const CharaList& players);
    /// Writes into the records where each of them stands now.
    void Mark(const CharaList& players) const;
    /// L_NONE when all nine bat.
    DUGOUT_LINEUP FirstFreeBattingPlace() const;
    bool IsSame(const EventLineup& other) const;
    int CalcTotalCapa() const;
};

}  // namespace game::Management
