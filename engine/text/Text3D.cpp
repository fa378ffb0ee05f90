/*
 * Lays out a tagged text for a node and hands it to the view as textured quads. The first OnDraw
 * of a frame that the view's layers let through does the work: LayOut compares the fields with
 * what was laid out last, the pixel size is adapted to the camera, and FillQuads runs if the quads
 * are stale. m_generation links these steps: Unfilled asks for new quads, and another value must
 * equal the font's generation. Later views in the same frame draw the same quads.
 */
#include "engine/text/Text3D.h"

#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/core/ClassInfo.h"
#include "engine/core/Resources.h"
#include "engine/core/Time.h"
#include "engine/graphics/View.h"
#include "engine/text/AngleTags.h"

namespace engine {

namespace {

const DefineShader s_shader{{.name = "Text",
                             .queue = Queue::Transparent,
                             .blend = Blend::Alpha,
                             .bothSides = true,
                             .depth = false}};

const Ref<Material>& DefaultMaterial() {
    static auto& material = *new Ref<Material>;
    if (!material) material = Resources::Keep(std::make_unique<Material>("Text", "Text"));
    return material;
}

/// How many pixels of the screen a length of 1 covers there.
float PixelsPerUnit(const Camera& camera, Vec3 place) {
    const auto height = static_cast<float>(camera.Height());
    if (camera.orthographic) return height / (2 * camera.halfHeight);
    const Node& eye = camera.Owner();
    const float depth = glm::dot(place - eye.Position(), eye.Forward());
    const float near = std::max(depth, camera.nearClip);
    // With 1080 pixels of height and a view angle of 60 degrees, where the matrix holds 1.732, a
    // unit at depth 10 covers 1080 / 20 * 1.732 = 94 pixels.
    return height / (2 * near) * camera.ProjectionMatrix()[1][1];
}

/// Few different sizes, so that a text that comes closer isn't drawn anew in each frame.
float RoundUpSize(float pixels) {
    // A wish of 20 goes over 12, 15.1 and 19.1 to 24.
    float size = 12;
    while (size < pixels && size < Font::LargestGlyph) size *= 1.26f;
    return std::round(size);
}

}  // namespace

COMPONENT(Text3D)

void Text3D::OnWake() {
    if (!font) font = Font::Default();
}

Vec2 Text3D::Size() {
    LayOut();
    return m_layout.Size();
}

void Text3D::LayOut() {
    const TextFormat format{.font = font,
                            .size = static_cast<float>(fontSize),
                            .lineSpacing = lineSpacing,
                            .wrapWidth = wrapWidth,
                            .align = align};
    const TextStyle style(colour, bold);
    if (text == m_text && format == m_format && style == m_style) return;
    m_text = text;
    // Kept apart from the layout's own format, into which FillQuads writes pixelsPerUnit.
    m_format = format;
    m_style = style;
    m_layout.Set(CutAngleTags(text, style), format);
    m_generation = Unfilled;
}

// Centred text 100 wide with its anchor at the lower right gets x = 50 * (1 - 2) = -50, so that
// its right edge is at the node. This relies on TextAlign counting left, centre, right from 0.
Vec2 Text3D::Corner() const {
    const Vec2 size = m_layout.Size();
    const auto column = static_cast<float>(static_cast<int>(anchor) % 3);
    const auto row = static_cast<float>(static_cast<int>(anchor) / 3);
    return {size.x * 0.5f * (static_cast<float>(align) - column), size.y * 0.5f * row};
}

void Text3D::OnDraw(View& view) {
    if (!view.Sees(Owner().Layer())) return;
    if (std::exchange(m_drawn, Time::Frame()) != Time::Frame()) {
        LayOut();
        const float wanted = PixelsPerUnit(view.Eye(), Owner().Position()) *
                             static_cast<float>(fontSize) * std::abs(Owner().WorldScale().y);
        // At 24 pixels the glyphs stay while 12 to 25.2 are wanted, so that a small move to and
        // fro doesn't draw them anew.
        const bool coarse = wanted > m_pixels * 1.05f && m_pixels < Font::LargestGlyph;
        if (coarse || wanted < m_pixels * 0.5f) {
            m_pixels = RoundUpSize(wanted);
            m_generation = Unfilled;
        }
        if (m_material != SharedMaterial()) m_generation = Unfilled;
        // Without a font m_generation stays Unfilled, so the first test keeps the second from
        // reaching into it.
        if (m_generation == Unfilled || m_generation != m_layout.Format().font->Generation()) {
            FillQuads();
        }
    }
    m_quads.sortingOrder = sortingOrder;
    view.Draw(m_quads, Owner().WorldMatrix() * glm::translate(Mat4(1), Vec3(Corner(), 0)));
}

void Text3D::FillQuads() {
    m_quads.Clear();
    if (!m_layout.Format().font || fontSize <= 0) return;
    TextFormat format = m_layout.Format();
    format.pixelsPerUnit = m_pixels / format.size;
    m_layout.SetFormat(format);

    static auto& glyphs = *new std::vector<GlyphQuad>;
    glyphs.clear();
    const bool complete = m_layout.AppendQuads(glyphs);
    m_material = SharedMaterial();
    const Ref<Material>& material = m_material ? m_material : DefaultMaterial();
    for (const GlyphQuad& glyph : glyphs) {
        const uint32_t top = PackColour(glyph.top), bottom = PackColour(glyph.bottom);
        const Vec2 low(glyph.topLeft.x, glyph.bottomRight.y);
        const Vec2 high(glyph.bottomRight.x, glyph.topLeft.y);
        const Vec2 uvLow(glyph.uvTopLeft.x, glyph.uvBottomRight.y);
        const Vec2 uvHigh(glyph.uvBottomRight.x, glyph.uvTopLeft.y);
        const Quads::Corner corners[] = {{Vec3(low, 0), uvLow, bottom},
                                         {{low.x, high.y, 0}, {uvLow.x, uvHigh.y}, top},
                                         {Vec3(high, 0), uvHigh, top},
                                         {{high.x, low.y, 0}, {uvHigh.x, uvLow.y}, bottom}};
        m_quads.Add(material, m_layout.Format().font->Page(glyph.page), corners);
    }
    m_quads.queue = material->RenderQueue();
    m_quads.centre = Vec3(0);
    // Glyphs that have to wait leave it Unfilled, so the next frame fills the quads again.
    m_generation = complete ? m_layout.Format().font->Generation() : Unfilled;
}

}  // namespace engine
