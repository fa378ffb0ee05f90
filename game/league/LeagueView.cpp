/*
 * Switches the views of a league sub-scene and lays a view out again after a change on the server.
 * A sub-scene hides the former view before it shows the next, and an index without a view, such as
 * -1 or NONE, shows nothing.
 */
#include "game/league/LeagueView.h"

namespace game {

Routine LeagueView::ShowAfter(Routine change) {
    co_await change;
    OnChanged();
}

Ref<LeagueView> LeagueSubScene::Find(int view) const {
    return view >= 0 && view < static_cast<int>(m_Views.size()) ? m_Views[view] : nullptr;
}

void LeagueSubScene::Show() {
    SubScene::Show();
    const int first = FirstView();
    // Change ignores the view that is already current, so a repeated visit has to lay it out
    // directly.
    if (first == m_CurrentMainView) return ShowView(first);
    Change(first);
}

void LeagueSubScene::Change(int view) {
    if (view == m_CurrentMainView) return;
    m_PreviousMainView = std::exchange(m_CurrentMainView, view);
    if (const auto former = Find(m_PreviousMainView)) former->Hide();
    ShowView(view);
}

void LeagueSubScene::ShowView(int view) {
    if (const auto next = Find(view)) next->Show();
}

}  // namespace game
