/*
 * Turns a string and its style into a laid out text and draws it, with a caret if one is set.
 * Setters that affect the layout call SizeChanged; Measure then builds m_layout anew from the
 * fields. Layout asks for the size first, so whoever needs character places should go through it
 * and not read m_layout directly before that. Draw only adapts the finished layout to the
 * resolution at hand.
 */
#include "toolkit/Label.h"

#include <algorithm>
#include <cmath>

#include "engine/core/ClassInfo.h"
#include "engine/graphics/Screen.h"
#include "toolkit/Markup.h"
#include "toolkit/UiRoot.h"

namespace toolkit {

COMPONENT(Label)

void Label::OnFieldsWritten() {
    Widget::OnFieldsWritten();
    // Fields are written past the setters, so any of them may have changed the layout.
    SizeChanged();
}

void Label::SetText(std::string_view text) {
    if (m_text == text) return;
    m_text = text;
    SizeChanged();
}

void Label::SetUnderstandsTags(bool tags) {
    m_tags = tags;
    SizeChanged();
}

void Label::SetFontSize(int size) {
    if (m_fontSize == size) return;
    m_fontSize = size;
    SizeChanged();
}

void Label::SetLineSpacing(int spacing) {
    if (m_lineSpacing == spacing) return;
    m_lineSpacing = spacing;
    SizeChanged();
}

void Label::SetOverflow(Overflow overflow) {
    m_overflow = overflow;
    SizeChanged();
}

void Label::SetAlign(TextAlign align) {
    m_align = align;
    SizeChanged();
}

void Label::SetGradient(bool on, engine::Colour top, engine::Colour bottom) {
    m_gradient = on;
    m_gradientTop = top;
    m_gradientBottom = bottom;
    SizeChanged();
}

void Label::SetOutline(engine::Colour outline) {
    m_outline = outline;
    SizeChanged();
}

void Label::SetCaret(int offset) {
    if (m_caret == offset) return;
    m_caret = offset;
    // The caret takes no room in the layout, so drawing again is enough.
    Redraw();
}

glm::ivec2 Label::Measure(glm::ivec2 size) {
    TextStyle style(engine::Colour::White, m_bold);
    if (m_gradient) {
        style.top = m_gradientTop;
        style.bottom = m_gradientBottom;
    }
    style.outline = m_outline;
    const bool grows = m_overflow == Overflow::GrowHeight;
    const TextFormat format{
        .font = m_font,
        .size = static_cast<float>(m_fontSize),
        .lineSpacing = static_cast<float>(m_lineSpacing),
        .wrapWidth = grows ? static_cast<float>(std::max(size.x, 1)) : 0,
        .align = m_align,
        .pixelsPerUnit = UiRoot::UsualPixelsPerUnit(),
        .haste = Haste::Spread,
    };
    if (m_tags) {
        m_layout.Set(Markup::Cut(m_text, Tint(), style), format);
    } else {
        // Without tags the whole text is one run, brackets included.
        m_layout.Set({{m_text, Markup::Tinted(style, Tint())}}, format);
    }
    if (m_overflow == Overflow::Shrink) {
        // Only here does the text adapt to the size; in the other modes the size follows the text.
        m_layout.ShrinkToFit(Vec2(size));
        return size;
    }
    const Vec2 needed = m_layout.Size();
    // Rounded up, so that a text 100.2 wide gets 101 units and is not cut short.
    return {grows ? size.x : static_cast<int>(std::ceil(needed.x)),
            static_cast<int>(std::ceil(needed.y))};
}

const TextLayout& Label::Layout() const {
    Size();  // sets the text if that is still to do
    return m_layout;
}

Vec2 Label::LayoutOrigin() const {
    const Rectangle area = Area();
    // At least one line high, so that an empty text still has a sensible origin for the caret.
    const float height = std::max(Layout().Size().y, m_layout.Format().size);
    Vec2 origin(area.Centre().x, area.high.y);
    if (m_align == TextAlign::Left) origin.x = area.low.x;
    if (m_align == TextAlign::Right) origin.x = area.high.x;
    // The origin is the upper edge of the text: with the centre at 0 and a height of 48 it lies at
    // 24.
    if (m_verticalAlign == VerticalAlign::Middle) origin.y = area.Centre().y + height / 2;
    if (m_verticalAlign == VerticalAlign::Bottom) origin.y = area.low.y + height;
    return origin;
}

std::string Label::ProcessedText() const {
    const TextLayout& layout = Layout();
    // The runs point into m_text, which stays untouched; only the copy below grows. That keeps
    // their addresses usable for finding places in the text.
    std::vector<TextRun> runs{{m_text, {}}};
    if (m_tags) runs = Markup::Cut(m_text, {}, {});
    std::string text = m_text;
    // From the end: earlier places stay where they are.
    for (size_t line = layout.Lines().size(); line-- > 1;) {
        const int first = layout.Lines()[line].first;
        // This line follows a feed that the text already contains.
        if (layout.Characters()[static_cast<size_t>(first) - 1].shape.Is(CharacterShape::Feed))
            continue;
        // Counts bytes without tags, so the runs are walked to find the place with tags. In
        // "[80]ab cd", broken before the c, offset 3 lies in the run that starts at byte 4, and
        // the feed goes in at byte 7.
        size_t offset = layout.Characters()[static_cast<size_t>(first)].offset;
        for (const TextRun& run : runs) {
            if (offset < run.text.size()) {
                text.insert(static_cast<size_t>(run.text.data() - m_text.data()) + offset, "\n");
                break;
            }
            offset -= run.text.size();
        }
    }
    return text;
}

void Label::Draw(Drawing& drawing) {
    // Measure assumes the usual resolution; the real one is known only here.
    if (Layout().Format().pixelsPerUnit != drawing.PixelsPerUnit()) {
        TextFormat format = m_layout.Format();
        format.pixelsPerUnit = drawing.PixelsPerUnit();
        m_layout.SetFormat(format);
    }
    drawing.Add(m_layout, LayoutOrigin());
    if (m_caret < 0) return;
    // A twelfth of the font size, but at least 2: size 24 gives 2, size 48 gives 4.
    const float size = m_layout.Format().size, width = std::max(size / 12, 2.0f);
    const Vec2 caret = LayoutOrigin() + m_layout.CaretAt(static_cast<size_t>(m_caret));
    drawing.Use(Drawing::Plain(), Texture::White());
    drawing.Add({{caret.x, caret.y - size}, {caret.x + width, caret.y}}, {Vec2(0), Vec2(1)},
                Tint());
}

}  // namespace toolkit
