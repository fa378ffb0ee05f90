#pragma once

#include "game/league/LeaguePagedView.h"

namespace game {

/// The tab that opens first: what has happened in the league, the latest on top.
class LeagueMainViewActivityUI : public LeaguePagedView {
public:
    /// Asks the server when the feed that is held is out of date.
    void Show() override;

    void OnClickMisc(const Ref<Node>& obj) override;

private:
    ServerAnswer RequestPage(int page) override;
    size_t EntryCount() const override;
    void ShowEntries(bool isAppend) override;
    Routine Fetch(int tries);
    Routine TellFailure(int tries);
};

}  // namespace game
