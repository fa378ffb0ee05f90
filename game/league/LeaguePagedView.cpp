#include "game/league/LeaguePagedView.h"

namespace game {

void LeaguePagedView::OnWake() {
    LeagueView::OnWake();
    m_List->view->onDragFinish.Add(this, &LeaguePagedView::OnScrollBottom);
}

void LeaguePagedView::ShowFirstPage() {
    m_Page = 0;
    m_IsShowAll = m_IsLoading = false;
    ShowEntries(false);
}

void LeaguePagedView::OnScrollBottom() {
    constexpr float nearEnd = 0.99f;
    const float position = m_List->view->Position().y;
    if (position <= nearEnd || m_IsShowAll || m_IsLoading || EntryCount() < LeastForMore()) return;
    m_IsLoading = true;
    const auto onPage = [this, before = EntryCount()] {
        m_IsLoading = false;
        ++m_Page;
        m_IsShowAll = EntryCount() == before;
        ShowEntries(true);
    };
    RequestPage(m_Page + 1, Bind(this, onPage), Bind(this, [this] { m_IsLoading = false; }));
}

}  // namespace game
