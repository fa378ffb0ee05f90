/*
 * Gathers a widget's quads into pieces, one for each run of the same material and texture. Use
 * must come before the first Add of a rectangle, which writes to the last piece in use. The pieces
 * belong to the caller and are filled again from the front; the destructor drops those left over,
 * so the list is right only after it.
 */
#include "toolkit/Drawing.h"

#include "engine/core/Resources.h"

namespace toolkit {

Drawing::Drawing(std::vector<Piece>& pieces, const Mat4& place, float alpha, float pixelsPerUnit)
    : m_pieces(pieces),
      m_place(place),
      m_snaps(glm::mat3(place) == glm::mat3(1)),
      m_alpha(alpha),
      m_pixelsPerUnit(pixelsPerUnit) {
    // Place and corners apart: so a widget keeps its size in pixels while it moves.
    m_place[3] = Vec4(Snap(place[3]), place[3].z, 1);
}

Drawing::~Drawing() {
    m_pieces.resize(m_used);
}

const Ref<Material>& Drawing::Plain() {
    static Ref<Material> plain;
    if (!plain) plain = Resources::Keep(std::make_unique<Material>("Interface"));
    return plain;
}

Vec2 Drawing::Snap(Vec2 point) const {
    // At 2 pixels to a unit, 3.3 becomes 6.6, rounds to 7 and gives 3.5.
    return m_snaps ? glm::round(point * m_pixelsPerUnit) / m_pixelsPerUnit : point;
}

void Drawing::Use(const Ref<Material>& material, const Ref<Texture>& texture) {
    if (m_used > 0) {
        const Piece& last = m_pieces[m_used - 1];
        // Only the last piece is compared: joining an earlier one would change the order of
        // drawing.
        if (last.material == material && last.texture == texture) return;
    }
    if (m_used == m_pieces.size()) m_pieces.emplace_back();
    Piece& piece = m_pieces[m_used++];
    piece.material = material;
    piece.texture = texture;
    piece.corners.clear();
}

void Drawing::Add(const Rectangle& area, const Rectangle& uv, Colour top, Colour bottom) {
    auto& corners = m_pieces[m_used - 1].corners;
    const Vec3 right(m_place[0]), up(m_place[1]), origin(m_place[3]);
    const Vec2 low = Snap(area.low), high = Snap(area.high);
    auto add = [&](float x, float y, Vec2 at, uint32_t colour) {
        corners.push_back({origin + right * x + up * y, at, colour});
    };
    top.a *= m_alpha;
    bottom.a *= m_alpha;
    const uint32_t above = PackColour(top), below = top == bottom ? above : PackColour(bottom);
    add(low.x, low.y, uv.low, below);
    add(low.x, high.y, {uv.low.x, uv.high.y}, above);
    add(high.x, high.y, uv.high, above);
    add(high.x, low.y, {uv.high.x, uv.low.y}, below);
}

void Drawing::Add(const TextLayout& text, Vec2 origin) {
    // One buffer serves all drawings, so two texts must not be added at the same time.
    static auto& quads = *new std::vector<GlyphQuad>;  // keeps its memory
    quads.clear();
    origin = Snap(origin);
    m_complete &= text.AppendQuads(quads);
    const Font& font = *text.Format().font;
    for (const GlyphQuad& quad : quads) {
        Use(Plain(), font.Page(quad.page));
        // Glyph quads come as top left and bottom right, a Rectangle as bottom left and top right,
        // so the y values change places, in uv too.
        Add({{origin.x + quad.topLeft.x, origin.y + quad.bottomRight.y},
             {origin.x + quad.bottomRight.x, origin.y + quad.topLeft.y}},
            {{quad.uvTopLeft.x, quad.uvBottomRight.y}, {quad.uvBottomRight.x, quad.uvTopLeft.y}},
            quad.top, quad.bottom);
    }
}

}  // namespace toolkit
