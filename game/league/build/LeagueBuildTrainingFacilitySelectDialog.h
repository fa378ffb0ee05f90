#pragma once

#include <vector>

#include "game/league/build/LeagueBuildDialog.h"

namespace game {

/// Which kind of training facility to build. Those that stand are covered.
class LeagueBuildTrainingFacilitySelectDialog : public LeagueBuildDialog {
public:
    struct Kind {
        FIELDS(button, level, effect, mask)

        Ref<Node> button;
        Ref<Label> level, effect;
        Ref<Node> mask;
    };

    void Show(LeagueMainViewBuildUI& buildUI);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(UtilUIDialogBase, m_Kinds)

private:
    void DoOpenCallback() override;

    std::vector<Kind> m_Kinds;
};

}  // namespace game
