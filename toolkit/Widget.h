#pragma once

#include <vector>

#include "engine/core/Fields.h"
#include "toolkit/Drawing.h"
#include "toolkit/PanelPart.h"

namespace toolkit {

/// A rectangle in a panel. By itself it draws nothing: it gives a row, a frame or a group its size.
class Widget : public PanelPart {
public:
    static constexpr int UsualSize = 100;

    void OnDisable() override;
    void OnMoved() override;
    void OnFieldsWritten() override;

    // Size, in units: the screen is 640 of them wide

    int Width() const { return Size().x; }
    int Height() const { return Size().y; }
    glm::ivec2 Size() const;
    void SetWidth(int width) { SetSize(width, Height()); }
    void SetHeight(int height) { SetSize(Width(), height); }
    void SetSize(int width, int height);

    /// Which point of it lies on the node: (0, 0) the bottom left, (0.5, 0.5) the middle.
    Vec2 Pivot() const { return m_pivot; }
    void SetPivot(Vec2 pivot);
    /// Around the node, in its units.
    Rectangle Area() const;
    Vec3 WorldCentre() const;

    // Look

    /// Higher draws over lower in one panel; of two on one depth, the younger.
    int Depth() const { return m_depth; }
    void SetDepth(int depth);
    /// Multiplies what it shows. Widgets below don't inherit it, only its alpha.
    Colour GetColour() const { return m_colour; }
    void SetColour(Colour colour);
    float Alpha() const override { return m_colour.a; }
    void SetAlpha(float alpha) override { SetColour(m_colour.WithAlpha(alpha)); }

    /// Shows it in a faint grey, as what is no use now, or in its own colour again.
    void SetGreyed(bool greyed);

    /// Makes the touch box of its node as large as it is.
    void FitTouchBox();

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("width, height, depth, pivot, colour", m_size.x, m_size.y, m_depth, m_pivot,
                      m_colour);
    }

protected:
    /// Adds what it shows. Called when that has changed, and while any of it can be seen.
    virtual void Draw(Drawing&) {}
    /// What Draw would add is different now.
    void Redraw();
    /// Its colour, for Draw: the drawing takes care of all alphas.
    Colour Tint() const;
    virtual void TintChanged() { Redraw(); }
    /// Gives the size, for widgets whose size follows from what they show.
    virtual glm::ivec2 Measure(glm::ivec2 size) { return size; }
    /// It has to be measured again before anybody reads its size.
    void SizeChanged();

    Rank PartRank() const override { return Rank::Widget; }
    void Relink() override;

private:
    friend class Panel;

    void RecheckPlace();
    /// Draws anew if it has to. True when the panel must take its pieces again.
    bool Refresh(const Node& panel, float pixelsPerUnit, bool alphaChanged);

    glm::ivec2 m_size{UsualSize};
    int m_depth = 0;
    Vec2 m_pivot{0.5f};
    Colour m_colour;
    bool m_greyed = false;

    // Kept while it is hidden: rows of long lists come and go as they are.
    std::vector<Drawing::Piece> m_pieces;
    Mat4 m_place{0};  // where, with which alpha and how finely the pieces were drawn
    float m_drawnAlpha = 0;
    float m_drawnPixelsPerUnit = 0;
    bool m_redraw = true;
    mutable bool m_unmeasured = true;

    bool m_moved = true;
    Panel* m_panel = nullptr;  // set while it stands in that panel's list
    size_t m_index = 0;        // there
};

}  // namespace toolkit
