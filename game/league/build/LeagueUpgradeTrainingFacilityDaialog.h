/*
 * Declares a dialog that shows one facility's next step and offers two ways on: a plain Upgrade,
 * and a Remove that, like Refuse, is a coroutine.
 */
#pragma once

#include "game/league/build/LeagueBuildDialog.h"
#include "game/league/data/FacilityInfo.h"

namespace game {

/// A training facility that stands: its next level, or its end.
class LeagueUpgradeTrainingFacilityDaialog : public LeagueBuildDialog {
public:
    void Show(LeagueMainViewBuildUI& buildUI, const League::FacilityInfo& facilityInfo);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Title, m_Message, m_Money, m_Level, m_Effect, m_NeedLevel, m_Cost,
              m_UpgradeButton, m_Reason)

private:
    void Setup();
    void Upgrade();
    Routine Refuse();
    Routine Remove();

    Need<Label> m_Title, m_Message, m_Money, m_Level, m_Effect, m_NeedLevel, m_Cost;
    Need<Node> m_UpgradeButton;
    Need<Label> m_Reason;
    // A value of its own, so a later reply that changes the records doesn't change it.
    League::FacilityInfo m_Info;
};

}  // namespace game
