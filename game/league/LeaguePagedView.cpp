#include "game/league/LeaguePagedView.h"

namespace game {

void LeaguePagedView::OnWake() {
    LeagueView::OnWake();
    m_List->view->onDragFinish.Add(this, &LeaguePagedView::OnScrollBottom);
}

void LeaguePagedView::ShowFirstPage() {
    m_Pages.Restart();
    ShowEntries(false);
}

void LeaguePagedView::UpdateFirstPage() {
    m_Pages.Restart();
    ShowEntries(true);
}

void LeaguePagedView::OnScrollBottom() {
    if (EntryCount() < LeastForMore()) return;
    m_Pages.Turn(
        *this, *m_List->view, [this] { return EntryCount(); },
        [this](int page, Action success, Action failure) {
            RequestPage(page, std::move(success), std::move(failure));
        },
        [this](size_t) { ShowEntries(true); });
}

}  // namespace game
