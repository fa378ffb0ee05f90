/*
 * Loads a growing list page by page. Turn drops a drag while a page is still awaited, so m_next
 * can't be requested twice at once.
 */
#include "game/ui/widgets/ListPages.h"

#include <algorithm>

#include "toolkit/Panel.h"
#include "toolkit/ScrollView.h"

namespace game {

void ListPages::Repeat() {
    // With pages 0 to 2 held, m_next goes from 3 back to 2; it stops at 0.
    m_next = std::max(m_next - 1, 0);
    m_isAll = false;
}

bool ListPages::HasNext(const toolkit::ScrollView& view) const {
    constexpr float nearEnd = 0.99f;
    // A list that fits its window has no end to be dragged to.
    const bool isShort = view.ContentBounds().Size().y <= view.GetPanel().size.y;
    return !m_isAll && (isShort || view.Position().y > nearEnd);
}

void ListPages::Turn(Component& owner, const toolkit::ScrollView& view,
                     std::function<size_t()> count, const std::function<ServerAnswer(int)>& request,
                     std::function<void(size_t)> show) {
    if (m_adding.Running() || !HasNext(view)) return;
    // `count` and `show` are moved into the routine because it uses them after Turn has returned;
    // `request` is called right here.
    m_adding = owner.StartRoutine(Add(request(m_next), std::move(count), std::move(show)));
}

Routine ListPages::Add(ServerAnswer page, std::function<size_t()> count,
                       std::function<void(size_t)> show) {
    const size_t before = count();
    co_await page;
    // An unchanged count ends the list, except on page 0.
    m_isAll = m_next > 0 && count() == before;
    ++m_next;
    show(before);
}

}  // namespace game
