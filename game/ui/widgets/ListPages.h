#pragma once

#include <functional>

#include "game/Game.h"
#include "game/ui/Ask.h"

namespace toolkit {
class ScrollView;
}

namespace game {

/// The pages of a list that grows: the next one is asked for when the player has moved the list to
/// its end, until one brings nothing new. One that failed is asked for again.
class ListPages {
public:
    /// The first page is asked for: until it is there, a drag asks for it again.
    void Begin() { m_next = 0, m_isAll = false; }
    /// The first page is there.
    void Restart() { *this = {}; }
    /// There are none.
    void Close() { m_isAll = true; }
    bool HasBegun() const { return m_next > 0; }
    /// An entry has gone, so that the server's later ones have moved up: the last page now ends
    /// with one that isn't held.
    void Repeat();

    /// With each `onDragFinish`. `request` adds that page to the records that are held, which
    /// `count` counts; `show` gets how many there were before. A routine of the owner waits for it.
    void Turn(Component& owner, const toolkit::ScrollView& view, std::function<size_t()> count,
              const std::function<ServerAnswer(int page)>& request,
              std::function<void(size_t before)> show);

private:
    bool HasNext(const toolkit::ScrollView& view) const;
    Routine Add(ServerAnswer page, std::function<size_t()> count,
                std::function<void(size_t before)> show);

    int m_next = 1;
    bool m_isAll = false;
    engine::RoutineHandle m_adding;
};

}  // namespace game
