#pragma once

#include <vector>

#include "game/events/owner/data/UserEventData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::Management {

using namespace toolkit;

/// The owner's energy: a sprite for each point, of which the next one blinks, and when that comes.
class EnergyMeter : public Component {
public:
    void Show(const UserEventData& user);

    FIELDS(m_EnergyIcons, m_EnergyRecoverTime)

private:
    std::vector<Ref<SpriteView>> m_EnergyIcons;
    Need<Label> m_EnergyRecoverTime;
};

}  // namespace game::Management
