#pragma once

#include <memory>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/core/Fields.h"
#include "engine/graphics/Quads.h"
#include "toolkit/Drawing.h"
#include "toolkit/PanelPart.h"

namespace toolkit {

class UiRoot;
class Widget;

ENUM(PanelClip, None, Rectangle, Picture)

/// Draws the widgets below its node, down to the next panels, as few lists of quads. Draws over
/// panels of lower depth. While no widget changes it costs next to nothing, wherever it moves.
///
/// Every field may be changed at any time, also by clips.
class Panel : public PanelPart {
public:
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;
    void OnDraw(View& view) override;

    float alpha = 1;  // of everything inside
    int depth = 0;
    int sortingOrder = 0;  // stronger than depth; particles and models have one too

    PanelClip clip = PanelClip::None;
    Vec2 centre{0}, size{640, 1136};  // of the window through which it shows
    Vec2 softness{0};                 // the edge in which things fade out
    Vec2 offset{0};                   // moves the window; scroll views do
    Ref<Texture> mask;                // for PanelClip::Picture; its alpha lets through

    float Alpha() const override { return alpha; }
    void SetAlpha(float value) override { alpha = value; }

    /// The window, in units around the node.
    Rectangle Window() const;
    /// Moves the node, by so much below its parent, while the window stands still.
    void MoveUnderWindow(Vec3 distance);
    /// Whether the windows of this panel and those around it let a point of the world through.
    bool Shows(Vec3 point) const;

    /// Draws all widgets again. They do that by themselves when they change.
    void Rebuild();

    /// The screen that it is a part of; none for one that hangs on things in a 3D world.
    const Ref<UiRoot>& Root() const { return m_root; }
    int DrawCalls() const;

    FIELDS(alpha, depth, sortingOrder, clip, centre, size, softness, offset, mask)

protected:
    Rank PartRank() const override { return Rank::Panel; }
    void Relink() override;

private:
    friend class PanelOrder;
    friend class PanelPart;
    friend class Widget;

    /// What one layer shows: cameras see layers.
    struct Sheet {
        int layer;
        Quads quads;
    };
    struct Entry {
        int depth;
        int id;
        Widget* widget;  // null once it has left
    };

    void Join(Widget& widget);
    void Leave(Widget& widget);
    void NoteChange() { m_changed = true; }
    void NoteAlpha() { m_changed = m_alphaChanged = true; }

    void Refresh();
    void Sort();
    void Fill();
    Mat4 PlaceOnPixels() const;
    void FindClips(std::vector<ClipWindow>& clips) const;

    std::vector<Entry> m_widgets;  // in drawing order, up to m_sorted
    size_t m_sorted = 0;
    bool m_changed = false;  // at least one widget
    bool m_alphaChanged = false;
    bool m_listChanged = false;
    Ref<UiRoot> m_root;
    float m_pixelsPerUnit = 0;
    std::vector<std::unique_ptr<Sheet>> m_sheets;
    int m_queue = 0;  // 0: not ordered yet
};

}  // namespace toolkit
