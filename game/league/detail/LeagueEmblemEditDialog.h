#pragma once

#include <vector>

#include "game/league/detail/LeagueEditDialogs.h"
#include "game/league/join/IconSelecter.h"

namespace game {

/// The leader changes the league's emblem, which its texts call its flag.
class LeagueEmblemEditDialog : public LeagueEditDialog {
public:
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_IconSelecter)

private:
    void Setup() override;
    void DoOpenCallback() override;
    void SetFirstPosition();
    void Decide();

    Need<LeagueEmblemSelecter> m_IconSelecter;
    std::vector<int> m_prevIconSelecterNumber;  // of the emblem that the league has
};

}  // namespace game
