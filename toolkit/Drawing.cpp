#include "toolkit/Drawing.h"

#include "engine/core/Resources.h"

namespace toolkit {

Drawing::Drawing(std::vector<Piece>& pieces, const Mat4& place, float alpha, float pixelsPerUnit)
    : m_pieces(pieces), m_place(place), m_alpha(alpha), m_pixelsPerUnit(pixelsPerUnit) {}

Drawing::~Drawing() {
    m_pieces.resize(m_used);
}

const Ref<Material>& Drawing::Plain() {
    static Ref<Material> plain;
    if (!plain) plain = Resources::Keep(std::make_unique<Material>("Interface"));
    return plain;
}

void Drawing::Use(const Ref<Material>& material, const Ref<Texture>& texture) {
    if (m_used > 0) {
        const Piece& last = m_pieces[m_used - 1];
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
    auto add = [&](float x, float y, Vec2 at, uint32_t colour) {
        corners.push_back({origin + right * x + up * y, at, colour});
    };
    top.a *= m_alpha;
    bottom.a *= m_alpha;
    const uint32_t above = PackColour(top), below = top == bottom ? above : PackColour(bottom);
    add(area.low.x, area.low.y, uv.low, below);
    add(area.low.x, area.high.y, {uv.low.x, uv.high.y}, above);
    add(area.high.x, area.high.y, uv.high, above);
    add(area.high.x, area.low.y, {uv.high.x, uv.low.y}, below);
}

void Drawing::Add(const TextLayout& text, Vec2 origin) {
    static auto& quads = *new std::vector<GlyphQuad>;  // keeps its memory
    quads.clear();
    m_complete &= text.AppendQuads(quads);
    const Font& font = *text.Format().font;
    for (const GlyphQuad& quad : quads) {
        Use(Plain(), font.Page(quad.page));
        Add({{origin.x + quad.topLeft.x, origin.y + quad.bottomRight.y},
             {origin.x + quad.bottomRight.x, origin.y + quad.topLeft.y}},
            {{quad.uvTopLeft.x, quad.uvBottomRight.y}, {quad.uvBottomRight.x, quad.uvTopLeft.y}},
            quad.top, quad.bottom);
    }
}

}  // namespace toolkit
