#pragma once

#include "game/league/build/LeagueBuildDialog.h"

namespace game {

/// The next stadium: what it brings, what it costs, and why it can't be built yet.
class LeagueBuildStadiumDialog : public LeagueBuildDialog {
public:
    void Show(LeagueMainViewBuildUI& buildUI);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Stadium, m_Name, m_Facility, m_Member, m_SubLeader, m_Money,
              m_Cost, m_Lock, m_BuildButton, m_Reason)

private:
    void Setup();

    Need<SpriteView> m_Stadium;
    Need<Label> m_Name, m_Facility, m_Member, m_SubLeader, m_Money, m_Cost;
    Need<Node> m_Lock, m_BuildButton;
    Need<Label> m_Reason;
};

}  // namespace game
