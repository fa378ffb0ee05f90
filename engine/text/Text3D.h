#pragma once

#include <string>

#include "engine/graphics/Quads.h"
#include "engine/graphics/Renderer.h"
#include "engine/text/TextLayout.h"

namespace engine {

ENUM(TextAnchor, UpperLeft, UpperCentre, UpperRight, MiddleLeft, MiddleCentre, MiddleRight,
     LowerLeft, LowerCentre, LowerRight)

/// Text that stands in the world and is read along its node's z. Understands the tags of
/// CutAngleTags. Its fields may change at any time; glyphs are drawn as finely as it appears on the
/// screen.
class Text3D : public Renderer {
public:
    void OnWake() override;
    void OnDraw(View& view) override;

    std::string text;
    Ref<Font> font;  // Font::Default() unless the file names one
    Colour colour;
    int fontSize = 24;  // height of a line, in the node's units
    float lineSpacing = 0;
    bool bold = false;
    TextAnchor anchor = TextAnchor::MiddleCentre;  // the point of the text that is at the node
    TextAlign align = TextAlign::Centre;
    float wrapWidth = 0;  // 0: only line feeds break lines

    FIELDS_OF(Renderer, text, font, colour, fontSize, lineSpacing, bold, anchor, align, wrapWidth)

    /// Of the text as it is now, in the node's units.
    Vec2 Size();

private:
    void LayOut();
    void FillQuads();
    Vec2 Corner() const;  // upper end of the line along which the layout aligns

    // What is laid out at present.
    std::string m_text;
    TextFormat m_format;
    TextStyle m_style;
    TextLayout m_layout;

    Ref<Material> m_material;
    Quads m_quads;
    float m_pixels = 0;           // height of a line for which the glyphs were drawn
    int m_generation = Unfilled;  // of the font, when the quads were filled
    int m_drawn = -1;             // the last frame: until it ends the quads must stay
    static constexpr int Unfilled = -1;
};

}  // namespace engine
