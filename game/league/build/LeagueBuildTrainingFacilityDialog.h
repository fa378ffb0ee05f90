#pragma once

#include "game/league/build/LeagueBuildDialog.h"
#include "game/league/data/LeagueTypes.h"

namespace game {

/// A new training facility: what it brings and costs. Closes with BACK to the choice of its kind.
class LeagueBuildTrainingFacilityDialog : public LeagueBuildDialog {
public:
    static constexpr int BACK = 1;

    void Show(LeagueMainViewBuildUI& buildUI, League::TrainingFacilityType type,
              CloseCallback closeCallback);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Icon, m_TitleSprite, m_Title, m_Money, m_Cost, m_Level, m_Effect,
              m_BuildButton, m_Notice)

private:
    Need<SpriteView> m_Icon, m_TitleSprite;
    Need<Label> m_Title, m_Money, m_Cost, m_Level, m_Effect;
    Need<Node> m_BuildButton;
    Need<Label> m_Notice;  // why it can't be built
    League::TrainingFacilityType m_Type{};
};

}  // namespace game
