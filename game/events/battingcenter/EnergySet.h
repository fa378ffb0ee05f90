#pragma once

#include <vector>

#include "game/events/battingcenter/BattingCenterSelectData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The player's energy as six balls; the one that comes back pulses above its time. On the template
/// BattingCenter/EnergySet.
class EnergySet : public Component {
public:
    /// In each frame.
    void SetEnergy(const BattingCenter::BattingCenterMyData& my);

    FIELDS(m_cViewEnergys, m_cTime)

private:
    std::vector<Ref<toolkit::SpriteView>> m_cViewEnergys;
    Need<toolkit::Label> m_cTime;
};

}  // namespace game
