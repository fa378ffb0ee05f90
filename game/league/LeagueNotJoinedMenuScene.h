#pragma once

#include "game/league/LeagueView.h"

namespace game {

/// For players without a league: they look for one, found one, or answer those that want them.
class LeagueNotJoinedMenuScene : public LeagueSubScene {
public:
    INNER_ENUM(MAIN_VIEW, MAIN = 0, CREATE, SCOUT, SEARCH, NONE)

    void ChangeMainView(MAIN_VIEW view) { Change(static_cast<int>(view)); }

private:
    int FirstView() const override;
};

}  // namespace game
