#include "game/league/LeaguePagedView.h"

#include "game/league/LeagueSceneRoot.h"

namespace game {

void LeaguePagedView::OnWake() {
    LeagueView::OnWake();
    m_List->view->onDragFinish.Add(this, &LeaguePagedView::OnScrollBottom);
}

Routine LeaguePagedView::ShowFirstPage() {
    m_Pages.Begin();
    co_await RequestPage(0);
    m_Pages.Restart();
    ShowEntries(false);
}

Routine LeaguePagedView::UpdateFirstPage() {
    co_await RequestPage(0);
    m_Pages.Restart();
    ShowEntries(true);
}

void LeaguePagedView::OnScrollBottom() {
    if (m_Pages.HasBegun() && EntryCount() < LeastForMore()) return;
    // The root waits for it: another tab may hide this one while the page travels.
    m_Pages.Turn(
        *LeagueSceneRoot::I(), *m_List->view, [this] { return EntryCount(); },
        [this](int page) { return RequestPage(page); }, [this](size_t) { ShowEntries(true); });
}

}  // namespace game
