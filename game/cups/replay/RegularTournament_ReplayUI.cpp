/*
 * Fills the base board with the plays, then adds the battle's day and its start time with the
 * suffix.
 */
#include "game/cups/replay/RegularTournament_ReplayUI.h"

namespace game {

COMPONENT(RegularTournament_ReplayUI)

void RegularTournament_ReplayUI::Setup(const SOCTop_Data::Battle& battle, const ReplayData& data) {
    Pennant_ReplayUI_Base::Setup(data);
    m_Day->SetText(battle.MonthDay());
    m_Time->SetText(battle.startTime + m_TimeAfter);
}

}  // namespace game
