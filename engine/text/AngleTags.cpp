/*
 * Cuts text with tags for bold and colour into runs of one style each. CutAngleTags looks for the
 * tags and OpenTags keeps track of which are open, so that each run gets the base style plus what
 * is open at that point. Anything that isn't a known tag stays in the text as it is.
 */
#include "engine/text/AngleTags.h"

#include "engine/core/Fields.h"
#include "engine/core/Text.h"

namespace engine {

namespace {

struct NamedColour {
    std::string_view name, code;
};
constexpr NamedColour Names[] = {
    {"aqua", "#00FFFF"},   {"black", "#000000"}, {"blue", "#0000FF"},      {"brown", "#A52A2A"},
    {"cyan", "#00FFFF"},   {"green", "#008000"}, {"darkblue", "#0000A0"},  {"fuchsia", "#FF00FF"},
    {"grey", "#808080"},   {"lime", "#00FF00"},  {"lightblue", "#ADD8E6"}, {"magenta", "#FF00FF"},
    {"maroon", "#800000"}, {"navy", "#000080"},  {"olive", "#808000"},     {"orange", "#FFA500"},
    {"purple", "#800080"}, {"red", "#FF0000"},   {"silver", "#C0C0C0"},    {"teal", "#008080"},
    {"white", "#FFFFFF"},  {"yellow", "#FFFF00"}};

/// The styles that the open tags ask for.
class OpenTags {
public:
    explicit OpenTags(const TextStyle& style) : m_style(style) {}

    /// False when it is no tag.
    bool Apply(std::string_view tag) {
        constexpr std::string_view Colouring = "color=";
        if (tag == "b") {
            ++m_bold;
        } else if (tag == "/b") {
            // Subtracts 1 only while a tag is open, so a stray closing tag can't cancel a later
            // opening one.
            m_bold -= m_bold > 0;
        } else if (tag == "/color") {
            if (!m_colours.empty()) m_colours.pop_back();
        } else if (tag.starts_with(Colouring)) {
            const auto colour = ReadTagColour(tag.substr(Colouring.size()));
            if (!colour) return false;
            m_colours.push_back(*colour);
        } else {
            return false;
        }
        return true;
    }

    TextStyle Style() const {
        TextStyle style = m_style;
        // The innermost colour wins; closing it brings back the one around it.
        if (!m_colours.empty()) style.top = style.bottom = m_colours.back();
        // Text whose base style is bold stays bold after a closing tag.
        style.bold |= m_bold > 0;
        return style;
    }

private:
    TextStyle m_style;
    std::vector<Colour> m_colours;
    int m_bold = 0;
};

}  // namespace

std::optional<Colour> ReadTagColour(std::string_view text) {
    // At least two characters, so that a lone quote isn't taken for both ends.
    if (text.size() >= 2 && text.front() == '"' && text.back() == '"') {
        text = text.substr(1, text.size() - 2);
    }
    for (const auto& [name, code] : Names) {
        // From here on the text is a code with '#', which matches no further name. An unknown name
        // fails the test for '#' below.
        if (ToLower(text) == name) text = code;
    }
    Colour colour;
    const bool fits = text.starts_with('#') && ReadValue(TypeOf<Colour>(), &colour, text);
    return fits ? std::optional(colour) : std::nullopt;
}

std::vector<TextRun> CutAngleTags(std::string_view text, const TextStyle& style) {
    std::vector<TextRun> runs;
    OpenTags tags(style);
    size_t start = 0, at = 0;
    while ((at = text.find('<', at)) != text.npos) {
        // Another '<' before the '>' means that this one opens no tag: in "1 < 2 <b>x" the first
        // stays text.
        const size_t end = text.find_first_of("<>", at + 1);
        const std::string_view tag = text.substr(at + 1, end - at - 1);
        // Taken before Apply changes the style, as the text in front of the tag still has the old
        // one.
        const TextStyle before = tags.Style();
        if (end == text.npos || text[end] != '>' || !tags.Apply(tag)) {
            // Only the search moves on; start stays, so the '<' ends up in the next run.
            ++at;
            continue;
        }
        if (at > start) runs.push_back({text.substr(start, at - start), before});
        // In "a<b>x" the tag spans 1 to 3: "a" becomes a run, and the next starts at 4.
        start = at = end + 1;
    }
    if (start < text.size()) runs.push_back({text.substr(start), tags.Style()});
    return runs;
}

}  // namespace engine
