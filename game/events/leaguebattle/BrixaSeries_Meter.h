#pragma once

#include "game/events/leaguebattle/SelectData.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// How the two leagues stand in one area.
class BrixaSeries_Meter : public Component {
public:
    /// For a player of that league; `isNow`: it is the area in view.
    void Set(const BrixaSeries::AreaData& area, int league, bool isNow);
    void SetActive(bool isActive);  // in play

    FIELDS(m_CentralGauge, m_PacificGauge, m_Icon, m_Base, m_Frame, m_AreaName, m_InActiveFrame,
           m_CursorFrame, m_Key, m_Hot)

private:
    Need<SpriteView> m_CentralGauge, m_PacificGauge;
    Need<SpriteView> m_Icon;  // of who holds it
    Need<SpriteView> m_Base, m_Frame, m_AreaName, m_InActiveFrame, m_CursorFrame, m_Key, m_Hot;
};

}  // namespace game
