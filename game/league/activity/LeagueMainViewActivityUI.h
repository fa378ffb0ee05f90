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
    void RequestPage(int page, Action success, Action failure) override;
    size_t EntryCount() const override;
    void ShowEntries(bool isAppend) override;
    void Request(Action failure);
    void TellFailure(Action onClose);
};

}  // namespace game
