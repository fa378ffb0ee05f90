/*
 * Declares the paged list of scouting leagues: it starts its paging in Show and gives the base its
 * request, count and rows.
 */
#pragma once

#include "game/league/LeaguePagedView.h"

namespace game {

/// The leagues that want the player.
class LeagueScoutUI : public LeaguePagedView {
public:
    void Show() override;

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

private:
    ServerAnswer RequestPage(int page) override;
    size_t EntryCount() const override;
    void ShowEntries(bool isAppend) override;
};

}  // namespace game
