#pragma once

#include "game/league/LeagueView.h"

namespace game {

/// The league's settings and the management of its members.
class LeagueDetailScene : public LeagueSubScene {
public:
    INNER_ENUM(MAIN_VIEW, MAIN = 0, MEMBER, SUB_LEARDER_MANAGEMENT, AUTHORITY_TRANSFAR, SCOUT_LIST,
               NONE)

    void ChangeMainView(MAIN_VIEW view) { Change(static_cast<int>(view)); }
    /// To the details, with the settings open again.
    void BackToSettingDialog();

private:
    int FirstView() const override;
};

}  // namespace game
