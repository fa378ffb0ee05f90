#pragma once

#include <string>

#include "game/Game.h"
#include "game/dugout/data/TopData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// Tells whether a team has used its reinforcement.
class DugoutReinforceIcon : public Component {
public:
    using Type = Dugout::REINFORCE_ICON_TYPE;

    void Setup(Type rt);
    void Setup(const std::string& strMsg, Type rt);

    FIELDS(m_ReinforceIcon, m_ReinforceInformation, m_strDefaultSpriteName, m_strUseSpriteName)

private:
    Need<SpriteView> m_ReinforceIcon;
    Need<Label> m_ReinforceInformation;
    std::string m_strDefaultSpriteName, m_strUseSpriteName;
};

}  // namespace game
