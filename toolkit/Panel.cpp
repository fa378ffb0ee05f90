/*
 * Collects the quads of many widgets into one sheet per layer and draws them with the panel's
 * alpha, order and clip windows. Widgets enter and leave through Join and Leave, which only mark
 * the list as changed. The next OnDraw calls Refresh, which sorts the list if needed, lets each
 * widget refresh itself and refills the sheets when something differs. Widgets hold their panel
 * and their index in m_widgets, so both sides must be kept in step.
 */
#include "toolkit/Panel.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "engine/core/ClassInfo.h"
#include "engine/graphics/View.h"
#include "toolkit/PanelOrder.h"
#include "toolkit/UiRoot.h"
#include "toolkit/Widget.h"

namespace toolkit {

COMPONENT(Panel)

void Panel::OnEnable() {
    PanelPart::OnEnable();
    // Marks the panel as not yet ordered, which makes OnDraw ask PanelOrder for an update.
    m_queue = 0;
    World::Get<PanelOrder>().Add(*this);
}

void Panel::OnDisable() {
    World::Get<PanelOrder>().Remove(*this);
}

void Panel::OnDestroy() {
    for (const Entry& entry : m_widgets) {
        // Widgets may outlive the panel, so none may keep a pointer to it.
        if (entry.widget) entry.widget->m_panel = nullptr;
    }
    m_widgets.clear();
    PanelPart::OnDestroy();
}

void Panel::Relink() {
    PanelPart::Relink();
    m_root = UiRoot::Of(Owner());
}

void Panel::Join(Widget& widget) {
    widget.m_panel = this;
    // Lets Leave find the entry without a search.
    widget.m_index = m_widgets.size();
    widget.m_moved = true;
    m_widgets.push_back({widget.Depth(), widget.Id(), &widget});
    m_changed = m_listChanged = true;
}

void Panel::Leave(Widget& widget) {
    // The entry is only emptied: erasing it here would shift the indices of all widgets behind it.
    // Sort removes it later.
    m_widgets[widget.m_index].widget = nullptr;
    widget.m_panel = nullptr;
    m_changed = m_listChanged = true;
}

void Panel::Rebuild() {
    for (const Entry& entry : m_widgets) {
        if (entry.widget) entry.widget->Redraw();
    }
}

void Panel::OnDraw(View& view) {
    // Comes first, as the checks below look at the sheets that it fills.
    Refresh();
    bool seen = false;
    for (const auto& sheet : m_sheets) seen |= view.Sees(sheet->layer) && !sheet->quads.Empty();
    if (!seen) return;
    if (m_queue == 0) World::Get<PanelOrder>().Update();  // it appeared just now
    const float alpha = FinalAlpha();
    if (alpha <= 0) return;
    for (const auto& sheet : m_sheets) {
        Quads& quads = sheet->quads;
        if (!view.Sees(sheet->layer) || quads.Empty()) continue;
        // Set anew for each draw, so fading, reordering or scrolling a panel needs no new quads.
        quads.alpha = alpha;
        quads.queue = m_queue;
        quads.sortingOrder = sortingOrder;
        FindClips(quads.clips);
        view.Draw(quads, PlaceOnPixels());
    }
}

/// Where its node is, to the next whole pixel: text stays sharp while a panel moves.
Mat4 Panel::PlaceOnPixels() const {
    Mat4 place = Owner().WorldMatrix();
    if (!m_root) return place;
    const Mat4& root = m_root->Owner().WorldMatrix();
    // Only a panel turned and scaled exactly like its root is snapped; for others the root's pixel
    // grid does not fit.
    if (glm::mat3(place) != glm::mat3(root) || root[0][0] <= 0) return place;
    const float pixel = root[0][0] / m_pixelsPerUnit;
    for (int i = 0; i < 2; ++i) {
        // With a root scale of 1 and 2 pixels per unit, a pixel is 0.5 units: a distance of 10.3
        // becomes 10.5.
        place[3][i] = root[3][i] + std::round((place[3][i] - root[3][i]) / pixel) * pixel;
    }
    return place;
}

void Panel::Refresh() {
    const float pixelsPerUnit = m_root ? m_root->PixelsPerUnit() : UiRoot::UsualPixelsPerUnit();
    if (!m_changed && pixelsPerUnit == m_pixelsPerUnit) return;
    m_pixelsPerUnit = pixelsPerUnit;
    m_changed = false;  // a widget that has to wait sets it again
    const bool alphaChanged = std::exchange(m_alphaChanged, false);
    bool fill = std::exchange(m_listChanged, false);
    if (fill) Sort();
    for (const Entry& entry : m_widgets) {
        // No entry is null here, since Leave sets m_listChanged and Sort has then run. The |=
        // still calls Refresh on every widget once fill is true, which || would not.
        fill |= entry.widget->Refresh(Owner(), pixelsPerUnit, alphaChanged);
    }
    if (fill) Fill();
}

void Panel::Sort() {
    auto order = [](const Entry& a, const Entry& b) {
        return std::tie(a.depth, a.id) < std::tie(b.depth, b.id);
    };
    auto gone = [](const Entry& entry) { return !entry.widget; };
    // Entries before m_sorted are still in order, so only the new ones are sorted and then merged
    // in. With five old and three new entries, one of each gone, the two new ones move up behind
    // the four old ones and six remain.
    const auto firstNew = m_widgets.begin() + static_cast<std::ptrdiff_t>(m_sorted);
    const auto end = std::remove_if(firstNew, m_widgets.end(), gone);
    std::sort(firstNew, end, order);
    const auto middle = std::remove_if(m_widgets.begin(), firstNew, gone);
    const auto last = std::move(firstNew, end, middle);
    std::inplace_merge(m_widgets.begin(), middle, last, order);
    m_widgets.erase(last, m_widgets.end());
    m_sorted = m_widgets.size();
    // Removing and merging moved entries, and Leave relies on the index.
    for (size_t i = 0; i < m_sorted; ++i) m_widgets[i].widget->m_index = i;
}

void Panel::Fill() {
    // Sheets are kept for reuse; one that stays empty is skipped when drawing.
    for (const auto& sheet : m_sheets) sheet->quads.Clear();
    Sheet* sheet = nullptr;
    for (const Entry& entry : m_widgets) {
        const int layer = entry.widget->Owner().Layer();
        // Looks for a sheet only where the layer differs from that of the widget before.
        if (!sheet || sheet->layer != layer) {
            const auto found = std::ranges::find(m_sheets, layer, &Sheet::layer);
            if (found != m_sheets.end()) {
                sheet = found->get();
            } else {
                sheet = m_sheets.emplace_back(std::make_unique<Sheet>()).get();
                sheet->layer = layer;
            }
        }
        for (const Drawing::Piece& piece : entry.widget->m_pieces) {
            sheet->quads.Add(piece.material, piece.texture, piece.corners);
        }
    }
}

Rectangle Panel::Window() const {
    const Vec2 middle = centre + offset;
    return {middle - size * 0.5f, middle + size * 0.5f};
}

void Panel::MoveUnderWindow(Vec3 distance) {
    Node& node = Owner();
    const Vec3 scale = node.LocalScale();
    node.SetLocalPosition(node.LocalPosition() + distance);
    // The offset is in the node's own units: moving by 10 at scale 2 takes 5 off it. A scale of
    // zero has no such value and leaves the offset alone.
    if (scale.x != 0) offset.x -= distance.x / scale.x;
    if (scale.y != 0) offset.y -= distance.y / scale.y;
}

void Panel::FindClips(std::vector<ClipWindow>& clips) const {
    clips.clear();
    // From the inside out, so beyond MostClips it is the outermost windows that are left out.
    for (const Panel* panel = this; panel && clips.size() < Quads::MostClips;
         panel = panel->OuterPanel().Get()) {
        if (panel->clip == PanelClip::None) continue;
        clips.push_back({panel->Owner().WorldMatrix(), panel->centre + panel->offset, panel->size,
                         panel->softness,
                         panel->clip == PanelClip::Picture ? panel->mask : nullptr});
    }
}

bool Panel::Shows(Vec3 point) const {
    for (const Panel* panel = this; panel; panel = panel->OuterPanel().Get()) {
        if (panel->clip == PanelClip::None) continue;
        // Goes by the rectangle alone, also for PanelClip::Picture, and one window without the
        // point is enough to hide it.
        if (!panel->Window().Contains(Vec2(panel->Owner().ToLocal(point)))) return false;
    }
    return true;
}

int Panel::DrawCalls() const {
    int calls = 0;
    for (const auto& sheet : m_sheets) calls += sheet->quads.DrawCalls();
    return calls;
}

}  // namespace toolkit
