/*
 * Turns text into characters, lines and finally quads. Read decodes the bytes and fetches each
 * character's shape, BreakLines gives the characters widths and places and closes lines through
 * EndLine, and AppendQuads has QuadWriter fetch the glyphs and place them on whole pixels. Shapes
 * are in ems, so a new size or wrap width needs only BreakLines, not Read. A line holds the
 * characters from first up to, but not including, end; x counts from the line of alignment and y
 * upwards, so that lines lie below 0.
 */
#include "engine/text/TextLayout.h"

#include <algorithm>
#include <cmath>

#include "engine/text/Utf8.h"

namespace engine {

namespace {

using Shape = CharacterShape;

bool IsDigit(char32_t code) {
    return code >= U'0' && code <= U'9';
}

// The order of the tests counts: an ideographic space and a closing bracket may be Wide too, so
// those rules come before the one for Wide.
bool MayBreakBetween(const TextLayout::Character& before, const TextLayout::Character& after) {
    if (after.shape.Is(Shape::Space)) return false;  // they stay behind the line's last character
    if (before.shape.Is(Shape::Space)) return true;
    if (after.shape.Is(Shape::NoStart) || before.shape.Is(Shape::NoEnd)) return false;
    // In 3個 the break is refused; 個3 gets one from the last test, two Latin letters get none.
    if (after.shape.Is(Shape::Wide)) return !IsDigit(before.code);  // what is counted stays with it
    return before.shape.Is(Shape::Wide);
}

bool IsLatinLetter(char32_t code) {
    return (code >= U'a' && code <= U'z') || (code >= U'A' && code <= U'Z');
}

/// A line that ends within a number, or within its unit, makes two of it. Longer rows of digits are
/// applause.
bool CutsNumber(const std::vector<TextLayout::Character>& characters, int end) {
    constexpr int LongestNumber = 20, LongestUnit = 3;
    const auto isPart = [&](int i) {
        const char32_t code = characters[i].code;
        return IsDigit(code) || code == U',' || code == U'.' || code == U'/';
    };
    const int count = static_cast<int>(characters.size());
    if (end >= count || MayBreakBetween(characters[end - 1], characters[end])) return false;
    // For 10km cut before the m, unit goes back to the k, first to the 1, and 3 characters are
    // well below 20: the number is cut. For a plain word no digit turns up, first stays at end and
    // the answer is false.
    int unit = end;
    while (unit > 0 && end - unit < LongestUnit && IsLatinLetter(characters[unit - 1].code)) --unit;
    int first = unit > 0 && isPart(unit - 1) ? unit : end, last = end;
    while (first > 0 && isPart(first - 1)) --first;
    while (last < count && isPart(last)) ++last;
    return first < end && last - first <= LongestNumber;
}

bool IsHiragana(char32_t code) {
    return code >= U'\u3041' && code <= U'\u309F';
}

/// Where to end a line that would end at `end`, so that no single letter is left for the last one:
/// the last phrase goes along. Phrases mostly begin behind small words, which are in hiragana.
int KeepCompany(const std::vector<TextLayout::Character>& characters, int first, int end) {
    int letters = 0;
    for (size_t i = static_cast<size_t>(end); i < characters.size(); ++i) {
        const Shape& shape = characters[i].shape;
        if (shape.Is(Shape::Feed)) break;
        if (!shape.Is(Shape::Space) && !shape.Is(Shape::NoStart) && ++letters > 1) return end;
    }
    // In 私は猫が好きだ with only だ left over, the search goes back to the place between が and 好, so 好きだ
    // moves down together. The first third of the line isn't searched, lest the line become too
    // short; without a find the end stays.
    for (int i = end - 1; i > first + (end - first) / 3; --i) {
        const auto &before = characters[i - 1], &after = characters[i];
        if (MayBreakBetween(before, after) && !IsHiragana(after.code) &&
            (before.shape.Is(Shape::Space) || IsHiragana(before.code))) {
            return i;
        }
    }
    return end;
}

Colour Mix(Colour from, Colour to, float share) {
    auto mix = [&](float a, float b) { return a + (b - a) * share; };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

}  // namespace

void TextLayout::Set(std::string_view text, const TextFormat& format, const TextStyle& style) {
    m_format = format;
    if (!m_format.font) m_format.font = Font::Default();
    m_styles.assign(1, style);
    m_characters.clear();
    m_bytes = 0;
    Read(text, 0);
    BreakLines();
}

void TextLayout::Set(const std::vector<TextRun>& runs, const TextFormat& format) {
    m_format = format;
    if (!m_format.font) m_format.font = Font::Default();
    m_styles.clear();
    m_characters.clear();
    m_bytes = 0;
    for (const TextRun& run : runs) {
        // A hostile text may have more tags than there are numbers for styles.
        if (m_styles.size() < 0xFFFF) m_styles.push_back(run.style);
        Read(run.text, static_cast<uint16_t>(m_styles.size() - 1));
    }
    BreakLines();
}

void TextLayout::SetFormat(const TextFormat& format) {
    const Ref<Font> font = m_format.font;
    m_format = format;
    if (!m_format.font) m_format.font = Font::Default();
    if (m_format.font != font && m_format.font) {
        for (Character& character : m_characters) {
            character.shape = m_format.font->Shape(character.code);
        }
    }
    BreakLines();
}

void TextLayout::ShrinkToFit(Vec2 box) {
    constexpr float LeastForWholeLines = 0.8f;  // of the largest size that fits
    m_format.wrapWidth = box.x;
    BreakLines();
    const auto cutsNumber = [&](const Line& line) { return CutsNumber(m_characters, line.end); };
    const auto fits = [&] {
        // BreakLines lets a line be 0.01 wider than the box, so the same must pass here, or a full
        // line would shrink the text without need.
        return m_size.x <= box.x + 0.01f && m_size.y <= box.y + 0.01f &&
               std::ranges::none_of(m_lines, cutsNumber);
    };
    if (fits()) return;  // also with a remnant: while one types, the letters would jump
    const auto setSize = [&](int size) {
        m_format.size = static_cast<float>(size);
        BreakLines();
    };
    // The largest whole size that fits lies in [small, large).
    int small = 1, large = static_cast<int>(std::ceil(m_format.size));
    while (small + 1 < large) {
        const int middle = (small + large) / 2;
        setSize(middle);
        (fits() ? small : large) = middle;
    }
    // The last size tried may have been one that didn't fit. Size 1 is taken untested if nothing
    // larger fits.
    setSize(small);
    if (!EndsInRemnant()) return;
    const size_t lines = m_lines.size();
    // From 20 it tries 19 down to 16 and takes the first that fits and saves a whole line;
    // otherwise the larger size stays.
    for (int size = small - 1; size >= small * LeastForWholeLines; --size) {
        setSize(size);
        if (m_lines.size() < lines && fits()) return;
    }
    setSize(small);
}

/// A last line of one letter, or a second one that is much shorter than the first.
bool TextLayout::EndsInRemnant() const {
    constexpr float MuchShorter = 0.25f;
    if (m_lines.size() < 2) return false;
    const Line &before = m_lines[m_lines.size() - 2], &last = m_lines.back();
    // A feed before it means that the last line was wanted, however short.
    if (m_characters[before.end - 1].shape.Is(Shape::Feed)) return false;
    return last.end - last.first == 1 ||
           (m_lines.size() == 2 && last.width < before.width * MuchShorter);
}

void TextLayout::Read(std::string_view text, uint16_t style) {
    Font* font = m_format.font.Get();
    m_characters.reserve(m_characters.size() + text.size() / 3);
    for (std::string_view rest = text; !rest.empty();) {
        // Filled in place: this loop is most of the cost of a new text.
        Character& character = m_characters.emplace_back();
        // Counts bytes over all runs one after the other, without tags that were cut out between
        // them.
        character.offset = m_bytes + static_cast<uint32_t>(rest.data() - text.data());
        character.code = TakeCharacter(rest);
        character.style = style;
        if (font) character.shape = font->Shape(character.code);
    }
    m_bytes += static_cast<uint32_t>(text.size());
}

void TextLayout::BreakLines() {
    m_lines.clear();
    m_size = Vec2(0);
    const float wrap = m_format.wrapWidth > 0 ? m_format.wrapWidth + 0.01f : INFINITY;
    const int count = static_cast<int>(m_characters.size());
    int first = 0, mayBreakAt = 0;
    float pen = 0;
    for (int i = 0; i < count; ++i) {
        Character& character = m_characters[i];
        const Shape& shape = character.shape;
        character.width = shape.advance * m_format.size;
        if (i > first && MayBreakBetween(m_characters[i - 1], character)) mayBreakAt = i;
        // Each round starts a new line, and i > first leaves at least one character in it, so this
        // ends even if a single one is wider than the wrap width. Spaces may hang over the edge.
        while (pen + character.width > wrap && i > first && !shape.Is(Shape::Space)) {
            // A word that is longer than a line breaks where the line ends.
            int end = mayBreakAt > first ? mayBreakAt : i;
            // Others stay as they are: while one is typed, its phrases would jump to and fro.
            if (m_format.align == TextAlign::Centre) end = KeepCompany(m_characters, first, end);
            EndLine(end, true);
            // With characters 10 wide and a width of 60, aaaa bbbb breaks at the second b: the
            // first b had x = 50, so it moves to 0 and the pen from 60 to 10. When end is i, that
            // character has no x yet and the pen stands in.
            const float moved = end < i ? m_characters[end].x : pen;
            for (int j = end; j < i; ++j) m_characters[j].x -= moved;
            pen -= moved;
            first = end;
        }
        character.x = pen;
        pen += character.width;
        if (shape.Is(Shape::Feed)) {
            EndLine(i + 1, false);
            first = i + 1;
            pen = 0;
        }
    }
    // A feed at the end opens an empty line.
    if (count > 0) EndLine(count, false);
    m_size.y = m_lines.empty()
                   ? 0
                   : LineHeight() * static_cast<float>(m_lines.size()) - m_format.lineSpacing;
}

void TextLayout::EndLine(int end, bool wrapped) {
    const int first = m_lines.empty() ? 0 : m_lines.back().end;
    const int number = static_cast<int>(m_lines.size());
    for (int i = first; i < end; ++i) m_characters[i].line = number;
    // Spaces at a wrapped end stay in the line but don't count in its width, or centred and
    // right-aligned lines would look shifted.
    int last = end - 1;
    while (wrapped && last > first && m_characters[last].shape.Is(Shape::Space)) --last;
    const float width = last >= first ? m_characters[last].x + m_characters[last].width : 0;
    // Measured from the line of alignment: a width of 80 starts at 0, -40 or -80.
    const float left = m_format.align == TextAlign::Left     ? 0
                       : m_format.align == TextAlign::Centre ? -width / 2
                                                             : -width;
    m_lines.push_back({first, end, left, width});
    m_size.x = std::max(m_size.x, width);
}

Vec2 TextLayout::CaretAt(size_t offset) const {
    if (m_characters.empty()) return Vec2(0);
    // Offsets ascend, as Read gives them out. An offset within a character's bytes leads to the
    // next character.
    const auto next = std::ranges::lower_bound(m_characters, offset, {}, &Character::offset);
    if (next != m_characters.end()) {
        return {m_lines[next->line].x + next->x, LineTop(next->line)};
    }
    const int last = static_cast<int>(m_lines.size()) - 1;
    const Line& line = m_lines[last];
    // After a feed at the end the last line is empty, and the last character belongs to the line
    // above: the caret goes to the start.
    const float end = line.end > line.first ? m_characters.back().x + m_characters.back().width : 0;
    return {line.x + end, LineTop(last)};
}

size_t TextLayout::OffsetAt(Vec2 point) const {
    if (m_characters.empty()) return 0;
    const int lines = static_cast<int>(m_lines.size());
    const float down = LineHeight() > 0 ? -point.y / LineHeight() : 0;
    const int number = static_cast<int>(std::clamp(down, 0.0f, static_cast<float>(lines - 1)));
    const Line& line = m_lines[number];
    for (int i = line.first; i < line.end; ++i) {
        const Character& character = m_characters[i];
        const bool feed = character.shape.Is(Shape::Feed);
        // The left half of a character puts the caret before it, the right half behind; nothing
        // goes behind a feed, which would be the next line.
        if (feed || line.x + character.x + character.width / 2 > point.x) return character.offset;
    }
    // Behind a wrapped line's last character a caret would show at the start of the next line.
    return number + 1 < lines ? m_characters[line.end - 1].offset : m_bytes;
}

namespace {

/// Turns characters of one layout into quads.
class QuadWriter {
public:
    QuadWriter(const TextLayout& layout, const std::vector<TextStyle>& styles)
        : m_layout(layout), m_styles(styles), m_font(*layout.Format().font) {
        const TextFormat& format = layout.Format();
        const float pixels = format.size * format.pixelsPerUnit;
        // At 24 units and 2 pixels each, the text is 48 pixels high and a glyph's pixel is 0.5
        // units. At 300 units, 600 pixels, the glyph is drawn at 256 and enlarged 2.34 times, so
        // its pixel is 1.17 units.
        m_unitsPerPixel = std::max(1.0f, pixels / Font::LargestGlyph) / format.pixelsPerUnit;
        m_pixelsPerUnit = 1 / m_unitsPerPixel;
    }

    /// False when there is nothing to draw, or not yet.
    bool Write(int index, GlyphQuad& quad) {
        const TextLayout::Character& character = m_layout.Characters()[index];
        const TextStyle& style = m_styles[character.style];
        const GlyphImage* image =
            m_font.Image(StrikeOf(style.bold), character.shape.glyph, m_layout.Format().haste);
        if (!image) m_complete = false;
        if (!image || image->width == 0) return false;
        if (character.line != m_line) StartLine(character.line);

        // Only the pen is rounded, to whole glyph pixels; the glyph's own offsets are whole
        // already, so both add up to a whole pixel.
        const float x = Snap(m_lineX + character.x) + static_cast<float>(image->left);
        const float y = m_baseLine + static_cast<float>(image->top);
        const Vec2 size(image->width, image->height);
        // Rows in the page count from the top, v from the bottom: a glyph at y = 10 has its upper
        // edge at 2038.
        const Vec2 corner(image->x, Font::PageSize - image->y);
        constexpr float Texel = 1.0f / Font::PageSize;
        quad.topLeft = Vec2(x, y) * m_unitsPerPixel;
        quad.bottomRight = Vec2(x + size.x, y - size.y) * m_unitsPerPixel;
        quad.uvTopLeft = corner * Texel;
        quad.uvBottomRight = Vec2(corner.x + size.x, corner.y - size.y) * Texel;
        quad.top = ColourAt(style, quad.topLeft.y);
        quad.bottom = ColourAt(style, quad.bottomRight.y);
        quad.page = image->page;
        quad.character = index;
        return true;
    }

    bool Complete() const { return m_complete; }
    float UnitsPerPixel() const { return m_unitsPerPixel; }

private:
    Font::Strike& StrikeOf(bool bold) {
        Font::Strike*& strike = m_strikes[bold];
        const TextFormat& format = m_layout.Format();
        if (!strike) strike = &m_font.StrikeOf(format.size * format.pixelsPerUnit, bold);
        return *strike;
    }

    void StartLine(int line) {
        const float ascent = m_font.AscentInEms() * m_layout.Format().size;
        m_line = line;
        m_lineX = m_layout.Lines()[line].x;
        m_lineTop = -static_cast<float>(line) * m_layout.LineHeight();
        m_baseLine = Snap(m_lineTop - ascent);
    }

    /// The nearest whole pixel.
    float Snap(float units) const {
        const float pixels = units * m_pixelsPerUnit;
        // The cast cuts towards zero, hence the half away from it: -2.6 becomes -3.1 and then -3.
        return static_cast<float>(static_cast<int64_t>(pixels + (pixels < 0 ? -0.5f : 0.5f)));
    }

    Colour ColourAt(const TextStyle& style, float y) const {
        if (style.top == style.bottom) return style.top;
        // The share runs from 0 at the line's top to 1 one size below, so the shades match along
        // the line: 5 below the top at size 20 gives 0.25.
        return Mix(style.top, style.bottom,
                   std::clamp((m_lineTop - y) / m_layout.Format().size, 0.0f, 1.0f));
    }

    const TextLayout& m_layout;
    const std::vector<TextStyle>& m_styles;
    Font& m_font;
    std::array<Font::Strike*, 2> m_strikes{};  // thin, bold
    float m_unitsPerPixel, m_pixelsPerUnit;
    int m_line = -1;
    float m_lineX = 0, m_lineTop = 0;
    float m_baseLine = 0;  // in pixels
    bool m_complete = true;
};

// Surrounds the glyph with eight copies, equally far away: a diagonal step has 0.7071 of the width
// in each direction.
void AppendOutline(std::vector<GlyphQuad>& quads, GlyphQuad quad, Colour colour, float width) {
    constexpr float Diagonal = 0.7071f;
    constexpr Vec2 Ways[] = {{1, 0},
                             {-1, 0},
                             {0, 1},
                             {0, -1},
                             {Diagonal, Diagonal},
                             {-Diagonal, Diagonal},
                             {Diagonal, -Diagonal},
                             {-Diagonal, -Diagonal}};
    quad.top = quad.bottom = colour;
    for (const Vec2 way : Ways) {
        GlyphQuad& copy = quads.emplace_back(quad);
        copy.topLeft += way * width;
        copy.bottomRight += way * width;
    }
}

}  // namespace

bool TextLayout::AppendQuads(std::vector<GlyphQuad>& quads) const {
    // True, for there is nothing to wait for; QuadWriter needs a font and divides by
    // pixelsPerUnit.
    if (!m_format.font || m_format.size <= 0 || m_format.pixelsPerUnit <= 0) return true;
    QuadWriter writer(*this, m_styles);
    const int count = static_cast<int>(m_characters.size());

    // All outlines come first: one must not lie over the neighbour's glyph.
    if (std::ranges::any_of(m_styles, [](const TextStyle& s) { return s.outline.a > 0; })) {
        const float width = m_format.outlineWidth > 0
                                ? m_format.outlineWidth
                                : std::max(writer.UnitsPerPixel(), m_format.size / 16);
        for (int i = 0; i < count; ++i) {
            const Character& character = m_characters[i];
            GlyphQuad quad;
            const Colour outline = m_styles[character.style].outline;
            if (outline.a > 0 && character.shape.Is(Shape::Visible) && writer.Write(i, quad)) {
                AppendOutline(quads, quad, outline, width);
            }
        }
    }
    for (int i = 0; i < count; ++i) {
        if (!m_characters[i].shape.Is(Shape::Visible)) continue;
        // Written in place and taken back for blanks and for glyphs that have to wait.
        if (!writer.Write(i, quads.emplace_back())) quads.pop_back();
    }
    return writer.Complete();
}

}  // namespace engine
