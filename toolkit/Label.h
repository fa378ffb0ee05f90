#pragma once

#include <string>
#include <string_view>

#include "engine/core/Enum.h"
#include "engine/text/TextLayout.h"
#include "toolkit/Widget.h"

namespace toolkit {

/// Free: the label is as large as its text. GrowHeight: its width is fixed, long lines are broken.
/// Shrink: its size is fixed, long text gets smaller.
ENUM(Overflow, Free, GrowHeight, Shrink)
ENUM(VerticalAlign, Top, Middle, Bottom)

/// Text. Its size is right as soon as the text is set. Tags colour parts of it, see Markup.
class Label : public Widget {
public:
    static constexpr int UsualFontSize = 24;

    void OnFieldsWritten() override;

    const std::string& Text() const { return m_text; }
    void SetText(std::string_view text);
    /// The text with its tags and a line feed wherever a line ends on the screen.
    std::string ProcessedText() const;
    /// Whether brackets may be tags; otherwise all are shown.
    bool UnderstandsTags() const { return m_tags; }
    void SetUnderstandsTags(bool tags);

    int FontSize() const { return m_fontSize; }  // also the height of a line, without spacing
    void SetFontSize(int size);
    int LineSpacing() const { return m_lineSpacing; }
    void SetLineSpacing(int spacing);
    Overflow GetOverflow() const { return m_overflow; }
    void SetOverflow(Overflow overflow);
    void SetAlign(TextAlign align);

    /// From the top to the bottom of each line. Multiplies the label's colour.
    void SetGradient(bool on, engine::Colour top, engine::Colour bottom);
    void SetGradient(bool on) { SetGradient(on, m_gradientTop, m_gradientBottom); }
    void SetOutline(engine::Colour outline);  // Clear: none

    /// A line before this byte of the text, where typing goes on; -1: none.
    void SetCaret(int offset);

    /// Where each character stands. Its origin is the point at which lines are aligned.
    const TextLayout& Layout() const;
    Vec2 LayoutOrigin() const;

    template <class Collector>
    void ListFields(Collector& collector) {
        Widget::ListFields(collector);
        collector.Add(
            "text, font, fontSize, bold, lineSpacing, align, verticalAlign, overflow, tags, "
            "gradient, gradientTop, gradientBottom, outline",
            m_text, m_font, m_fontSize, m_bold, m_lineSpacing, m_align, m_verticalAlign, m_overflow,
            m_tags, m_gradient, m_gradientTop, m_gradientBottom, m_outline);
    }

protected:
    void Draw(Drawing& drawing) override;
    glm::ivec2 Measure(glm::ivec2 size) override;
    void TintChanged() override { SizeChanged(); }

private:
    std::string m_text;
    Ref<Font> m_font;  // none: the default one
    int m_fontSize = UsualFontSize;
    bool m_bold = false;
    int m_lineSpacing = 0;
    TextAlign m_align = TextAlign::Centre;
    VerticalAlign m_verticalAlign = VerticalAlign::Middle;
    Overflow m_overflow = Overflow::Shrink;
    bool m_tags = true;
    bool m_gradient = false;
    engine::Colour m_gradientTop, m_gradientBottom;
    engine::Colour m_outline = engine::Colour::Clear;

    int m_caret = -1;
    TextLayout m_layout;
};

}  // namespace toolkit
