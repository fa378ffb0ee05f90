#pragma once

#include "game/league/data/FacilityInfo.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

class LeagueMainViewBuildUI;

/// A place for a training facility: built, free or locked.
class LeagueTrainingFacilityUI : public Component {
public:
    /// `isBuild`: the stadium has room for it.
    void Show(const League::FacilityInfo& facilityInfo, bool isBuild);
    void OnClickFacility(LeagueMainViewBuildUI& buildUI);

    FIELDS(m_Base, m_Icon, m_Title, m_Level, m_Effect, m_Badge)

private:
    /// What has to be built before, in the player's words.
    static std::string LockHint();

    Need<SpriteView> m_Base, m_Icon, m_Title;
    Need<Label> m_Level, m_Effect;
    Need<Node> m_Badge;  // it can be made better now
    League::FacilityInfo m_Info;
    bool m_IsBuild = false;
};

}  // namespace game
