#pragma once

#include <string_view>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/core/Maths.h"
#include "engine/core/Ref.h"
#include "engine/text/Font.h"

namespace engine {

ENUM(TextAlign, Left, Centre, Right)

struct TextStyle {
    Colour top, bottom;              // a gradient over the line's height; the same for a plain text
    Colour outline = Colour::Clear;  // drawn when its alpha isn't 0
    bool bold = false;

    TextStyle() = default;
    explicit TextStyle(Colour colour, bool bold = false)
        : top(colour), bottom(colour), bold(bold) {}
    bool operator==(const TextStyle&) const = default;
};

/// A piece of text in one style. Whoever understands tags cuts a text into these.
struct TextRun {
    std::string_view text;
    TextStyle style;
};

struct TextFormat {
    Ref<Font> font;         // none: Font::Default()
    float size = 24;        // height of a line without spacing, in the caller's units
    float lineSpacing = 0;  // added between lines; may be negative
    float wrapWidth = 0;    // longer lines are broken; 0: never
    TextAlign align = TextAlign::Left;
    float outlineWidth = 0;   // 0: to suit the size
    float pixelsPerUnit = 1;  // how finely glyphs are drawn; they stand on whole pixels
    Haste haste = Haste::Now;

    bool operator==(const TextFormat&) const = default;
};

/// One rectangle of a glyph page. Both y and v point up.
struct GlyphQuad {
    Vec2 topLeft, bottomRight;
    Vec2 uvTopLeft, uvBottomRight;
    Colour top, bottom;
    int page;       // of the font: Font::Page
    int character;  // index into TextLayout::Characters
};

/// Text set in lines. All sizes and places are there as soon as the text is set; glyphs are drawn
/// only when somebody asks for the quads.
///
/// The top of the first line is at y = 0, lines follow downwards. x = 0 is where lines are aligned:
/// their left end, their middle or their right end.
class TextLayout {
public:
    struct Character {
        char32_t code;
        uint32_t offset;  // byte in the text, all runs put together
        float x;          // from the left end of its line
        float width;      // 0 for what draws nothing
        int line;
        uint16_t style;
        CharacterShape shape;
    };
    struct Line {
        int first, end;  // characters; the feed that ends the line belongs to it
        float x;         // left end
        float width;     // without the blanks at a wrapped line's end
    };

    void Set(const std::vector<TextRun>& runs, const TextFormat& format);
    void Set(std::string_view text, const TextFormat& format, const TextStyle& style = {});
    /// Sets the same text again.
    void SetFormat(const TextFormat& format);
    /// Makes the text smaller, in steps of one unit, until it fits, and a little more when that
    /// saves a last line of next to nothing. Wraps it at the box's width.
    void ShrinkToFit(Vec2 box);

    Vec2 Size() const { return m_size; }
    const TextFormat& Format() const { return m_format; }  // its size is the one shrunk to
    const std::vector<Character>& Characters() const { return m_characters; }
    const std::vector<Line>& Lines() const { return m_lines; }
    float LineHeight() const { return m_format.size + m_format.lineSpacing; }

    /// The upper end of a caret that stands before the byte; behind the text for a larger offset.
    Vec2 CaretAt(size_t offset) const;
    /// The byte before which a caret belongs that someone puts at this point.
    size_t OffsetAt(Vec2 point) const;

    /// Appends what there is to draw, outlines first. False when some glyphs have to wait: ask
    /// again in the next frame. Also ask again when Font::Generation has changed.
    bool AppendQuads(std::vector<GlyphQuad>& quads) const;

private:
    void Read(std::string_view text, uint16_t style);
    void BreakLines();
    void EndLine(int end, bool wrapped);
    bool EndsInRemnant() const;
    float LineTop(int line) const { return -static_cast<float>(line) * LineHeight(); }

    TextFormat m_format;
    std::vector<TextStyle> m_styles;
    std::vector<Character> m_characters;
    std::vector<Line> m_lines;
    Vec2 m_size{0};
    uint32_t m_bytes = 0;
};

}  // namespace engine
