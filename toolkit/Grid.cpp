/*
 * Places child nodes in rows or columns by setting their local positions. Layout does the work at
 * once, while Add only queues the grid with GridLayouts, which runs in the late phase of the
 * frame. The flag m_hasNewCells links the two: Add sets it and Layout clears it.
 */
#include "toolkit/Grid.h"

#include <algorithm>
#include <utility>

#include "engine/core/ClassInfo.h"
#include "engine/core/World.h"

namespace toolkit {

COMPONENT(Grid)

/// Of the grids that got new cells in this frame.
class GridLayouts : public Service {
public:
    GridLayouts() {
        World::At(Phase::Late, [this] {
            // The list is emptied before the loop, so a grid added meanwhile goes into a fresh
            // one. Grids that are gone or already laid out are skipped.
            for (const Ref<Grid>& grid : std::exchange(m_grids, {})) {
                if (grid && grid->m_hasNewCells) grid->Layout();
            }
        });
    }
    void Add(Grid& grid) {
        if (!std::exchange(grid.m_hasNewCells, true)) m_grids.emplace_back(&grid);
    }

private:
    std::vector<Ref<Grid>> m_grids;
};

void Grid::OnEnable() {
    Layout();
    SetEnabled(false);  // so that it can be switched on again
}

std::vector<Ref<Node>> Grid::Cells() const {
    std::vector<Ref<Node>> cells;
    Owner().ForChildren([&](Node& child) {
        if (child.Active() || !skipInactive) cells.emplace_back(&child);
    });
    if (order == GridOrder::Name) {
        std::ranges::stable_sort(
            cells, [](const auto& a, const auto& b) { return a->Name() < b->Name(); });
    }
    return cells;
}

void Grid::Layout() {
    m_hasNewCells = false;
    const auto cells = Cells();
    const int count = static_cast<int>(cells.size());
    // At least 1, as an empty grid would otherwise divide by zero below.
    const int line = perLine > 0 ? perLine : std::max(count, 1);
    const Vec2 cell(cellWidth, -cellHeight);
    auto at = [&](int along, int across) {
        return Vec2(flow == GridFlow::Right ? glm::ivec2(along, across)
                                            : glm::ivec2(across, along)) *
               cell;
    };
    const Vec2 last = at(std::min(count, line) - 1, (count - 1) / line);
    // Five cells of width 100, three per line, with pivot.x 0.5: last.x is 200, so the first cell
    // stands at -100.
    const Vec2 first(-last.x * pivot.x, -last.y * (1 - pivot.y));
    for (int i = 0; i < count; ++i) {
        Node& child = *cells[static_cast<size_t>(i)];
        child.SetLocalPosition(Vec3(first + at(i % line, i / line), child.LocalPosition().z));
    }
}

void Grid::Add(Node& child) {
    child.SetParent(&Owner(), Keep::LocalPlace);
    World::Get<GridLayouts>().Add(*this);
}

}  // namespace toolkit
