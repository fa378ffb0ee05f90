#pragma once

#include <vector>

#include "engine/core/Component.h"
#include "engine/core/Enum.h"
#include "engine/core/Fields.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

ENUM(GridFlow, Right, Down)
ENUM(GridOrder, Children, Name)

/// Lays out the children of its node in cells, the first at the node itself: when it is switched
/// on, which it undoes by itself, and after children were added.
class Grid : public Component {
public:
    void OnEnable() override;

    float cellWidth = 100, cellHeight = 100;
    GridFlow flow = GridFlow::Right;
    int perLine = 0;  // cells before the next line begins, below or to the right; 0: no limit
    GridOrder order = GridOrder::Children;
    bool skipInactive = true;  // false: hidden children keep their cells
    Vec2 pivot{0, 1};  // the point of the whole that lies on the node: (0.5, 1) its upper middle

    FIELDS(cellWidth, cellHeight, flow, perLine, order, skipInactive, pivot)

    void Layout();
    /// Takes over the child, keeping its place in its own units. Lays out before the frame is
    /// drawn, once for all that came.
    void Add(Node& child);
    /// Those that have a cell, in their order.
    std::vector<Ref<Node>> Cells() const;

private:
    friend class GridLayouts;

    bool m_hasNewCells = false;
};

}  // namespace toolkit
