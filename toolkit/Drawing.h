#pragma once

#include <array>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/graphics/Quads.h"
#include "engine/text/TextLayout.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

/// An upright rectangle. y points up.
struct Rectangle {
    Vec2 low{0};   // bottom left
    Vec2 high{0};  // top right

    Vec2 Size() const { return high - low; }
    Vec2 Centre() const { return (low + high) * 0.5f; }
    bool Contains(Vec2 point) const {
        return point.x >= low.x && point.x <= high.x && point.y >= low.y && point.y <= high.y;
    }
    void Add(Vec2 point) {
        low = glm::min(low, point);
        high = glm::max(high, point);
    }
};

/// Where a widget puts what it shows, in its own units around its node.
class Drawing {
public:
    /// What a widget shows in one material.
    struct Piece {
        Ref<Material> material;
        Ref<Texture> texture;  // none: the material's own
        std::vector<Quads::Corner> corners;
    };

    Drawing(std::vector<Piece>& pieces, const Mat4& place, float alpha, float pixelsPerUnit);
    ~Drawing();

    /// The material that widgets share. Its texture comes with each piece.
    static const Ref<Material>& Plain();

    /// Starts a piece; what follows belongs to it.
    void Use(const Ref<Material>& material, const Ref<Texture>& texture);
    void Add(const Rectangle& area, const Rectangle& uv, Colour colour) {
        Add(area, uv, colour, colour);
    }
    void Add(const Rectangle& area, const Rectangle& uv, Colour top, Colour bottom);
    /// With its alignment point at `origin`.
    void Add(const TextLayout& text, Vec2 origin);

    /// Pixels of the screen to a unit, where nothing is scaled.
    float PixelsPerUnit() const { return m_pixelsPerUnit; }
    /// False when a part has to wait: the widget will be drawn again in the next frame.
    bool Complete() const { return m_complete; }

private:
    /// To a whole pixel, unless the widget is scaled or turned.
    Vec2 Snap(Vec2 point) const;

    std::vector<Piece>& m_pieces;
    size_t m_used = 0;  // the pieces behind keep their memory for the next drawing
    Mat4 m_place;
    bool m_snaps;
    float m_alpha;
    float m_pixelsPerUnit;
    bool m_complete = true;
};

}  // namespace toolkit
