/*
 * Records the visible widgets as pieces with a path and an area, turns them into text and back,
 * and compares two such records. Take sorts the pieces from back to front, and Below depends on
 * that order. TornIn finds what a piece lies on in this layout and then looks up both paths in the
 * other one, so a widget has to have the same path in both to be compared.
 */
#include "host/Layout.h"

#include <fmt/format.h>

#include <algorithm>
#include <sstream>

#include "engine/core/World.h"
#include "host/Sight.h"
#include "toolkit/Label.h"
#include "toolkit/Panel.h"
#include "toolkit/PanelOrder.h"
#include "toolkit/ScrollView.h"
#include "toolkit/UiRoot.h"

using namespace engine;
using namespace toolkit;

namespace host {

namespace {

/// Of a label the text, which is smaller than its place.
Rectangle ShownArea(const Widget& widget) {
    const auto* label = dynamic_cast<const Label*>(&widget);
    if (!label) return widget.Area();
    const Vec2 origin = label->LayoutOrigin();
    // Starts as a line without width, as high as the text, and the text's lines widen it. With the
    // origin at (10, 50), a height of 20 and one line at x 0 that is 30 wide, the area is (10, 30)
    // to (40, 50).
    Rectangle area{origin - Vec2(0, label->Layout().Size().y), origin};
    for (const auto& line : label->Layout().Lines()) {
        area.Add({origin.x + line.x, origin.y});
        area.Add({origin.x + line.x + line.width, origin.y});
    }
    return area;
}

Rectangle AreaOnScreen(const Widget& widget, const Node& root) {
    const auto [low, high] = ShownArea(widget);
    const Mat4 place = widget.Owner().MatrixBelow(root);
    const auto at = [&](float x, float y) { return Vec2(place * Vec4(x, y, 0, 1)); };
    Rectangle area{at(low.x, low.y), at(low.x, low.y)};
    // Takes all four corners, because for a turned widget two opposite ones don't give the bounds.
    area.Add(at(high.x, high.y));
    area.Add(at(low.x, high.y));
    area.Add(at(high.x, low.y));
    return area;
}

std::string PathOf(const Node& node) {
    const Ref<Node> parent = node.Parent();
    if (!parent) return "/" + node.Name();
    // Counts the siblings of the same name in front of the node: the first "Item" keeps its name,
    // the second becomes "Item#2".
    int twins = 0;
    for (const auto& child : parent->Children()) {
        if (child.Get() == &node) break;
        twins += child->Name() == node.Name();
    }
    return PathOf(*parent) + "/" + node.Name() + (twins ? fmt::format("#{}", twins + 1) : "");
}

float Surface(const Rectangle& area) {
    // Rectangles that don't meet give negative sizes, and -2 times -3 would count as a surface of
    // 6.
    const Vec2 size = glm::max(area.Size(), Vec2(0));
    return size.x * size.y;
}

/// How much of the upper one lies on the lower one, from 0 to 1.
float PartOn(const Rectangle& upper, const Rectangle& lower) {
    const Rectangle both{glm::max(upper.low, lower.low), glm::min(upper.high, lower.high)};
    // The lower limit of 1 avoids a division by zero for an area without surface.
    return Surface(both) / std::max(1.0f, Surface(upper));
}

}  // namespace

Layout Layout::Take() {
    struct Shown {
        std::ptrdiff_t panel;
        int depth;
        Piece piece;
    };
    const auto panels = World::Get<PanelOrder>().BackToFront();
    std::vector<Shown> all;
    for (const Ref<Widget>& widget : World::FindAllType<Widget>()) {
        const Ref<Panel> panel = widget->OuterPanel();
        const Widget& shown = *widget;
        // Compares the exact type, so classes derived from Widget stay in. Without a root there is
        // nothing to measure the place from.
        if (typeid(shown) == typeid(Widget) || !panel || !panel->Root()) continue;
        if (!Sight::Shows(*widget)) continue;
        const auto list = widget->Owner().GetAbove<ScrollView>();
        all.push_back({std::ranges::find(panels, panel.Get()) - panels.begin(),
                       widget->Depth(),
                       {.path = PathOf(widget->Owner()),
                        .list = list ? PathOf(list->Owner()).size() : 0,
                        .area = AreaOnScreen(*widget, panel->Root()->Owner())}});
    }
    // Sorts by panel, then by depth. Being stable, it leaves widgets equal in both in the order in
    // which they were found.
    std::ranges::stable_sort(
        all, {}, [](const Shown& shown) { return std::pair(shown.panel, shown.depth); });
    Layout layout;
    for (Shown& shown : all) layout.m_pieces.push_back(std::move(shown.piece));
    return layout;
}

Layout Layout::Read(std::string_view text) {
    Layout layout;
    std::istringstream lines{std::string(text)};
    Piece piece;
    auto& [low, high] = piece.area;
    // The path comes last and takes the rest of the line, so names may contain blanks. Reading
    // ends without an error at the first line that doesn't fit.
    while (lines >> low.x >> low.y >> high.x >> high.y >> piece.list >> std::ws &&
           std::getline(lines, piece.path)) {
        layout.m_pieces.push_back(piece);
    }
    return layout;
}

std::string Layout::Write() const {
    std::string text;
    for (const Piece& piece : m_pieces) {
        const auto& [low, high] = piece.area;
        // One decimal place: areas that are read back can differ by up to 0.05 from those taken.
        text += fmt::format("{:.1f} {:.1f} {:.1f} {:.1f} {} {}\n", low.x, low.y, high.x, high.y,
                            piece.list, piece.path);
    }
    return text;
}

const Layout::Piece* Layout::Below(size_t piece) const {
    constexpr float All = 0.9f;  // shadows and round corners may look out
    const Piece& upper = m_pieces[piece];
    // Walks from the next piece behind towards the backmost, number 0; for piece 0 there is
    // nothing to visit.
    while (piece-- > 0) {
        const Piece& lower = m_pieces[piece];
        if (PartOn(upper.area, lower.area) < All) continue;
        const bool isNeighbour =
            lower.Top() == upper.Top() && (lower.list == 0 || lower.List() == upper.List());
        // The first piece that is large enough decides. When it is no neighbour, the search ends
        // with none and doesn't look further behind.
        return isNeighbour ? &lower : nullptr;
    }
    return nullptr;
}

const Layout::Piece* Layout::Find(std::string_view path) const {
    const auto found = std::ranges::find(m_pieces, path, &Piece::path);
    return found == m_pieces.end() ? nullptr : &*found;
}

std::vector<std::string> Layout::TornIn(const Layout& other) const {
    // Lower than the 0.9 that Below asks for, so small shifts don't count. A button 100 wide that
    // sticks out by 30 still lies on its plate with 0.7; by 50 it has 0.5 and is reported. A piece
    // that the other layout lacks isn't.
    constexpr float Most = 0.6f;
    std::vector<std::string> torn;
    for (size_t i = 0; i < m_pieces.size(); ++i) {
        const Piece* const lower = Below(i);
        const Piece* const there = other.Find(m_pieces[i].path);
        const Piece* const lowerThere = lower ? other.Find(lower->path) : nullptr;
        if (there && lowerThere && PartOn(there->area, lowerThere->area) < Most) {
            torn.push_back(fmt::format("{} no longer lies on {}", there->path, lowerThere->path));
        }
    }
    return torn;
}

}  // namespace host
