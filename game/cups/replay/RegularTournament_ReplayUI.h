#pragma once

#include "game/cups/soc/SOCTop_Data.h"
#include "game/playback/Pennant_ReplayUI_Base.h"

namespace game {

/// The board of the cup's replays, with day and time of the battle.
class RegularTournament_ReplayUI : public Pennant_ReplayUI_Base {
public:
    void Setup(const SOCTop_Data::Battle& battle, const ReplayData& data);

    FIELDS_OF(Pennant_ReplayUI_Base, m_Day, m_Time, m_TimeAfter)

private:
    Need<Label> m_Day, m_Time;
    std::string m_TimeAfter;  // stands behind the time
};

}  // namespace game
