/*
 * Holds a widget's size, colour, depth and place, and draws it anew when something that shows has
 * changed. Changes of look and place raise flags and tell the panel; Refresh then compares place,
 * alpha and resolution with those last drawn and calls Draw if need be. Relink puts the widget in
 * the list of its outer panel, and adds a panel at the top if there is none.
 */
#include "toolkit/Widget.h"

#include "engine/core/World.h"
#include "toolkit/Panel.h"
#include "toolkit/TouchBox.h"
#include "toolkit/UiRoot.h"

namespace toolkit {

COMPONENT(Widget)

void Widget::OnDisable() {
    if (m_panel) m_panel->Leave(*this);
}

void Widget::OnMoved() {
    RecheckPlace();
}

/// Its place, or what is left of its alpha, may be others in the next frame.
void Widget::RecheckPlace() {
    m_moved = true;
    if (m_panel) m_panel->NoteChange();
}

void Widget::OnFieldsWritten() {
    Redraw();
    AlphaChanged();
    // Written fields bypass SetDepth, so the depth in the panel's list may be out of date.
    if (m_panel && m_panel->m_widgets[m_index].depth != m_depth) Relink();
}

void Widget::Relink() {
    PanelPart::Relink();
    // Out of the old list first, so that m_panel, if set further down, can only come from the
    // panel added there.
    if (m_panel) m_panel->Leave(*this);
    Panel* panel = OuterPanel().Get();
    if (!panel) {
        // The screen's root gets one, or whatever is at the top of a badge on a 3D model.
        Ref<Node> top = &Owner();
        while (const Ref<Node> above = top->Get<UiRoot>() ? nullptr : top->Parent()) top = above;
        panel = &top->Add<Panel>();
        if (m_panel) return;  // that linked this widget, too
    }
    panel->Join(*this);
}

glm::ivec2 Widget::Size() const {
    if (m_unmeasured) {
        // Cleared before the call, so a Measure that asks for Size gets the stored one instead of
        // calling itself again.
        m_unmeasured = false;
        auto* self = const_cast<Widget*>(this);
        self->m_size = self->Measure(m_size);
    }
    return m_size;
}

void Widget::SetSize(int width, int height) {
    if (m_size == glm::ivec2(width, height)) return;
    m_size = {width, height};
    SizeChanged();
}

void Widget::SizeChanged() {
    m_unmeasured = true;
    Redraw();
}

void Widget::SetPivot(Vec2 pivot) {
    if (m_pivot == pivot) return;
    m_pivot = pivot;
    Redraw();
}

Rectangle Widget::Area() const {
    const Vec2 size(Size());
    // 100 by 40 with the pivot (0.5, 0) reaches from (-50, 0) to (50, 40).
    return {-m_pivot * size, (Vec2(1) - m_pivot) * size};
}

Vec3 Widget::WorldCentre() const {
    return Owner().ToWorld(Vec3(Area().Centre(), 0));
}

void Widget::SetDepth(int depth) {
    if (m_depth == depth) return;
    m_depth = depth;
    if (!m_panel) return;
    Panel& panel = *m_panel;
    // Leaves and joins again, so that the list has the new depth.
    panel.Leave(*this);
    panel.Join(*this);
}

void Widget::SetColour(engine::Colour colour) {
    if (m_colour == colour) return;
    const engine::Colour before = std::exchange(m_colour, colour);
    if (before.a != colour.a) {
        if (Owner().ChildCount() == 0)
            RecheckPlace();  // nobody inherits it
        else
            AlphaChanged();
    }
    // Compared without alpha: a mere fade doesn't change the tint, and Refresh notices it by
    // itself.
    if (before.WithAlpha(1) != colour.WithAlpha(1)) TintChanged();
}

void Widget::SetGreyed(bool greyed) {
    if (m_greyed == greyed) return;
    m_greyed = greyed;
    TintChanged();
}

/// What is dark stays darker than what is light: texts on buttons can still be read.
Colour Widget::Tint() const {
    if (!m_greyed) return m_colour.WithAlpha(1);
    constexpr float Middle = 0.62f, Contrast = 0.45f;
    const float light = 0.3f * m_colour.r + 0.6f * m_colour.g + 0.1f * m_colour.b;
    // White becomes 0.62 * 0.55 + 0.45 = 0.791, black 0.62 * 0.55 = 0.341.
    const float grey = glm::mix(Middle, light, Contrast);
    return {grey, grey, grey, 1};
}

void Widget::Redraw() {
    m_redraw = true;
    if (m_panel) m_panel->NoteChange();
}

void Widget::FitTouchBox() {
    if (const auto box = Get<TouchBox>()) box->FitTo(*this);
}

bool Widget::Refresh(const Node& panel, float pixelsPerUnit, bool alphaChanged) {
    bool draw = m_redraw || pixelsPerUnit != m_drawnPixelsPerUnit;
    if (m_moved || alphaChanged) {
        const float alpha = AlphaInPanel();
        draw |= alpha != m_drawnAlpha;
        m_drawnAlpha = alpha;
    }
    if (m_moved) {
        m_moved = false;
        Owner().WorldMatrix();  // from here on the node tells of moves again
        // Relative to the panel, so moving both together need not draw anything anew.
        const Mat4 place = Owner().MatrixBelow(panel);
        draw |= place != m_place;
        m_place = place;
    }
    if (!draw) return false;
    m_drawnPixelsPerUnit = pixelsPerUnit;
    Drawing drawing(m_pieces, m_place, m_drawnAlpha, pixelsPerUnit);
    if (m_drawnAlpha > 0) Draw(drawing);
    // An incomplete drawing keeps its flag and notes a change, so that a later Refresh tries
    // again.
    m_redraw = !drawing.Complete();
    if (m_redraw) m_panel->NoteChange();
    return true;
}

}  // namespace toolkit
