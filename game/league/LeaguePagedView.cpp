#include "game/league/LeaguePagedView.h"

#include "game/league/LeagueSceneRoot.h"

namespace game {

void LeaguePagedView::OnWake() {
    LeagueView::OnWake();
    m_List->view->onDragFinish.Add(this, &LeaguePagedView::OnScrollBottom);
}

Routine LeaguePagedView::ShowFirstPage() {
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
    if (EntryCount() < LeastForMore()) return;
    m_Pages.Turn(
        *this, *m_List->view, [this] { return EntryCount(); },
        [this](int page, Action success, Action failure) {
            // Another tab may hide this one while the page travels.
            LeagueSceneRoot::I()->StartRoutine(
                AddPage(page, std::move(success), std::move(failure)));
        },
        [this](size_t) { ShowEntries(true); });
}

Routine LeaguePagedView::AddPage(int page, Action success, Action failure) {
    co_await RequestPage(page).OrElse(failure);
    success();
}

}  // namespace game
