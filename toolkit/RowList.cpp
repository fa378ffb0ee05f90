/*
 * Shows any number of records with just enough row nodes to fill the window. Begin sets the count,
 * the size of the contents and the pool of rows; after that ShowRows, run late in each frame,
 * finds which records are near the window and fills rows that hold another one. Rows are copied
 * from the template when first needed and then reused.
 */
#include "toolkit/RowList.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "toolkit/AddChild.h"
#include "toolkit/Label.h"
#include "toolkit/Panel.h"
#include "toolkit/ScrollBar.h"
#include "toolkit/TouchBox.h"

namespace toolkit {

COMPONENT(RowList)

namespace {

constexpr size_t NoRecord = std::numeric_limits<size_t>::max();
constexpr size_t SpareLines = 1;  // before and behind the window, so that pictures come in time

}  // namespace

void RowList::OnWake() {
    FitWindow();
}

void RowList::OnLate() {
    ShowRows();
}

void RowList::FitWindow() {
    view->GetPanel().size = {width, height};
    if (const auto box = Get<TouchBox>()) box->SetSize({width, height, 0});
    if (view->verticalBar) {
        Node& bar = view->verticalBar->Owner();
        bar.Get<Widget>()->SetHeight(height);
        constexpr float gapToBar = 8;
        Vec3 place = bar.LocalPosition();
        place.x = static_cast<float>(width) / 2 + gapToBar;
        bar.SetLocalPosition(place);
    }
    if (view->horizontalBar) view->horizontalBar->Get<Widget>()->SetWidth(width);
}

void RowList::Begin(size_t count, FillRow fill) {
    // Both errors return before the count and the fill function change, so the former records
    // stay.
    if (!row) {
        Log::Error("{}: the list has no row to copy", Owner().Path());
        return;
    }
    FitWindow();
    const auto size = row->Get<Widget>();
    if (!size) {
        Log::Error("{}: {} needs a widget that says how large a row is", Owner().Path(),
                   row->Name());
        return;
    }
    m_fill = std::move(fill);
    m_count = count;
    m_cell = Vec2(size->Size() + gap);
    m_rowCentre = size->Area().Centre();
    const int axis = Axis();
    // A window of 500 with cells of 120 needs 5 lines, one more when scrolled to between two, and
    // a spare at each end: 8. With fewer, two records in view would fight over one row.
    const auto places = static_cast<size_t>(std::ceil(Vec2(width, height)[axis] / m_cell[axis])) +
                        1 + 2 * SpareLines;
    // Never shrinks, so nodes made for an earlier, larger window are kept.
    m_rows.resize(std::max(m_rows.size(), places * static_cast<size_t>(perLine)));
    for (Row& each : m_rows) {
        // Forgetting the records makes every row fill again, even where the index is the same but
        // the data behind it is new.
        each.record = NoRecord;
        if (each.node) each.node->SetActive(false);
    }
    glm::ivec2 whole = glm::ivec2(m_cell) * perLine;
    whole[axis] = static_cast<int>(m_cell[axis]) * static_cast<int>(Lines());
    contents->SetPivot(axis == 1 ? Vec2(0.5f, 1) : Vec2(0, 0.5f));
    contents->SetSize(whole.x, whole.y);
    contents->Owner().SetActive(count > 0);
    if (empty) empty->SetActive(count == 0);
}

size_t RowList::Lines() const {
    const auto line = static_cast<size_t>(perLine);
    // Rounds up: 7 records at 3 per line take 3 lines.
    return (m_count + line - 1) / line;
}

void RowList::ShowRows() {
    if (m_count == 0) return;
    const int axis = Axis();
    const Rectangle window = view->GetPanel().Window();
    const Vec2 start(contents->Owner().LocalPosition());
    // How far the window's near edge lies beyond the start of the contents. Vertical lists run
    // downwards, hence the turned signs.
    const float from = axis == 1 ? start.y - window.high.y : window.low.x - start.x;
    const auto lineAt = [&](float way) {
        return static_cast<size_t>(std::max(way / m_cell[axis], 0.0f));
    };
    const size_t first = lineAt(from), last = lineAt(from + window.Size()[axis]);
    const auto line = static_cast<size_t>(perLine);
    const size_t end = std::min((last + 1 + SpareLines) * line, m_count);
    // Taking off at most first keeps the unsigned number from wrapping around at the top of the
    // list.
    for (size_t i = (first - std::min(first, SpareLines)) * line; i < end; ++i) {
        // Neighbouring records get different rows, and one that scrolls in takes the row of one
        // that left: with 8 rows, record 9 takes over from record 1.
        Row& shown = m_rows[i % m_rows.size()];
        if (shown.record != i) FillIn(shown, i);
    }
}

void RowList::FillIn(Row& shown, size_t record) {
    if (!shown.node) {
        shown.node = &AddChild(contents->Owner(), *row);
        onNewRow(*shown.node);
    }
    Node& node = *shown.node;
    // Noted before the filling: if that fails, it isn't tried again in each frame, and RecordOf
    // already works inside it.
    shown.record = record;
    node.SetName(fmt::format("Select{}", record));
    node.SetLocalPosition(PlaceOf(record));
    node.SetActive(true);
    Guarded(this, "the filling of a row", [&] { m_fill(node, record); });
}

Vec3 RowList::PlaceOf(size_t record) const {
    const int axis = Axis();
    const auto line = static_cast<size_t>(perLine);
    Vec2 place;
    place[axis] = static_cast<float>(record / line) + 0.5f;
    // Centres the line across the list: with 3 in a line, the columns lie at -1, 0 and 1 cells.
    place[1 - axis] = static_cast<float>(record % line) + 0.5f - static_cast<float>(line) * 0.5f;
    // Taking off the row's own centre puts its middle, not its pivot, on the middle of the cell.
    return Vec3(place * Vec2(m_cell.x, -m_cell.y) - m_rowCentre, 0);
}

void RowList::CentreOn(size_t record) {
    const int axis = Axis();
    const float window = Vec2(width, height)[axis];
    const float range = static_cast<float>(contents->Size()[axis]) - window;
    // Adds back the centre that PlaceOf took off. With cells of 100, one per line, record 10 has
    // its middle at 1050; a window of 500 then starts at 800.
    const float way = std::abs(PlaceOf(record)[axis] + m_rowCentre[axis]) - window / 2;
    // Contents no longer than the window have no range to divide by. Near either end the clamp
    // wins, and the record stands off centre.
    const float share = range > 0 ? glm::clamp(way / range, 0.0f, 1.0f) : 0;
    view->SetPosition(share, share);
    // Fills the rows at once, so the record has its node when this returns.
    ShowRows();
}

size_t RowList::RecordOf(const Node& inside) const {
    for (const Row& each : m_rows) {
        // Rows left over from an earlier Begin hold no record and don't count.
        if (each.node && each.record != NoRecord && each.node->Contains(inside)) return each.record;
    }
    throw std::invalid_argument(
        fmt::format("{} lies in no row of {}", inside.Path(), Owner().Path()));
}

// A missing node and a missing label end alike: an error in the log, and the row stays as it is.
void SetText(const Node& row, std::string_view path, std::string_view text) {
    const Ref<Node> node = row.Find(path);
    const Ref<Label> label = node ? node->Get<Label>() : nullptr;
    if (label)
        label->SetText(text);
    else
        Log::Error("{}: no label \"{}\" in it", row.Path(), path);
}

}  // namespace toolkit
