#pragma once

#include "game/league/LeagueView.h"
#include "game/ui/Ask.h"
#include "game/ui/widgets/ListPages.h"
#include "toolkit/RowList.h"

namespace game {

/// Base of the views with a list that comes in pages.
class LeaguePagedView : public LeagueView {
public:
    void OnWake() override;
    void OnScrollBottom();

    FIELDS(m_List)

protected:
    /// Asks for the first page, and shows it from its start.
    Routine ShowFirstPage();
    /// The same after a change of it: the list stays where it stands.
    Routine UpdateFirstPage();

    /// The first one, 0, replaces the records that are held; others are added to them.
    virtual ServerAnswer RequestPage(int page) = 0;
    virtual size_t EntryCount() const = 0;
    /// Fills the list; `isAppend`: it stays where it stands.
    virtual void ShowEntries(bool isAppend) = 0;
    /// Lists of fewer entries have no other page.
    virtual size_t LeastForMore() const { return 0; }

    Need<RowList> m_List;
    ListPages m_Pages;
};

}  // namespace game
