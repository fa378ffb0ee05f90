#include "game/ui/widgets/ListPages.h"

#include <algorithm>

#include "toolkit/ScrollView.h"

namespace game {

void ListPages::Repeat() {
    m_next = std::max(m_next - 1, 0);
    m_isAll = false;
}

void ListPages::Turn(Component& owner, const toolkit::ScrollView& view,
                     const std::function<size_t()>& count,
                     const std::function<void(int, Action, Action)>& request,
                     const std::function<void(size_t)>& show) {
    constexpr float nearEnd = 0.99f;
    // A list that fits its window has no end to be dragged to.
    const bool isShort = view.ContentBounds().Size().y <= view.GetPanel().size.y;
    if (m_isAsking || m_isAll || (!isShort && view.Position().y <= nearEnd)) return;
    m_isAsking = true;
    const auto onPage = [this, before = count(), count, show] {
        m_isAsking = false;
        ++m_next;
        m_isAll = count() == before;
        show(before);
    };
    request(m_next, Bind(&owner, onPage), Bind(&owner, [this] { m_isAsking = false; }));
}

}  // namespace game
