#pragma once

#include <string>

#include "game/dugout/data/TopData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Tells whether the cup's team is reinforced, with a message beside it.
class DugoutReinforceIcon : public Component {
public:
    using REINFORCE_ICON_TYPE = Dugout::REINFORCE_ICON_TYPE;

    void Setup(REINFORCE_ICON_TYPE type);
    void Setup(const std::string& strMsg, REINFORCE_ICON_TYPE type);

    FIELDS(m_ReinforceIcon, m_ReinforceInformation, m_strDefaultSpriteName, m_strUseSpriteName)

private:
    Need<toolkit::SpriteView> m_ReinforceIcon;
    Need<toolkit::Label> m_ReinforceInformation;
    std::string m_strDefaultSpriteName, m_strUseSpriteName;
};

}  // namespace game
