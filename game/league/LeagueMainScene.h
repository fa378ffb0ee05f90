#pragma once

#include "game/league/LeagueView.h"

namespace game {

/// For members: the league's main screen, its members, rankings among them.
class LeagueMainScene : public LeagueSubScene {
public:
    INNER_ENUM(MAIN_VIEW, MAIN = 0, MEMBER_LIST, PAST_RANKING_LIST, RANKING_LIST,
               MAIN_PRESSURE_HOME_RUN, NONE)

    void ChangeMainView(MAIN_VIEW view) { Change(static_cast<int>(view)); }
    void Hide() override;

private:
    int FirstView() const override;
    void ShowView(int view) override;
};

}  // namespace game
