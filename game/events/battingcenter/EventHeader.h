#pragma once

#include "game/events/battingcenter/BattingCenterSelectData.h"
#include "toolkit/Label.h"

namespace game {

/// Says how long the event runs, or that points count twice. On the template BattingCenter/Header.
class BattingCenterEventHeader : public Component {
public:
    void Show(const BattingCenter::BattingCenterSelectData& data);

    FIELDS(m_NomalHeader, m_LimitHeader)

private:
    Need<toolkit::Label> m_NomalHeader, m_LimitHeader;
};

}  // namespace game
