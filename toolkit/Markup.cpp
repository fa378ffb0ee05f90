#include "toolkit/Markup.h"

#include <cmath>
#include <optional>

#include "engine/core/Fields.h"
#include "engine/text/AngleTags.h"

namespace toolkit {

namespace {

constexpr std::string_view ColourStart = "<color=", ColourEnd = "</color>";

struct Tag {
    enum Kind { Open, Close, Alpha } kind;
    size_t length;
    Colour colour;  // of Open; its alpha alone for Alpha
};

/// From RRGGBB or RRGGBBAA.
std::optional<Colour> ReadColour(std::string_view digits) {
    if (digits.size() != 6 && digits.size() != 8) return std::nullopt;
    Colour colour;
    if (!ReadValue(TypeOf<Colour>(), &colour, "#" + std::string(digits))) return std::nullopt;
    return colour;
}

/// The tag that the text begins with, if any.
std::optional<Tag> ReadTag(std::string_view text) {
    if (text.starts_with('[')) {
        const size_t end = text.substr(0, 10).find(']');
        if (end == text.npos) return std::nullopt;
        const std::string_view inside = text.substr(1, end - 1);
        if (inside == "-") return Tag{Tag::Close, end + 1, {}};
        if (const auto colour = ReadColour(inside)) return Tag{Tag::Open, end + 1, *colour};
        if (inside.size() != 2) return std::nullopt;
        const auto alpha = ReadColour("FFFFFF" + std::string(inside));
        return alpha ? std::optional(Tag{Tag::Alpha, end + 1, *alpha}) : std::nullopt;
    }
    if (text.starts_with(ColourEnd)) return Tag{Tag::Close, ColourEnd.size(), {}};
    if (text.starts_with(ColourStart)) {
        const size_t end = text.substr(0, 32).find('>');
        if (end == text.npos) return std::nullopt;
        const auto colour =
            ReadTagColour(text.substr(ColourStart.size(), end - ColourStart.size()));
        if (colour) return Tag{Tag::Open, end + 1, *colour};
    }
    return std::nullopt;
}

Colour Multiply(Colour a, Colour b) {
    return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a};
}

float ToLinear(float part) {
    return std::pow(part, 2.2f);
}

/// How much light it gives, from 0 to 1: green far more than blue.
float Luminance(Colour colour) {
    return 0.2126f * ToLinear(colour.r) + 0.7152f * ToLinear(colour.g) +
           0.0722f * ToLinear(colour.b);
}

constexpr float LightestOnWhite = 0.25f;  // the luminance that still stands out well

/// Yellow turns amber first: it would only look muddy.
Colour ReadableOnWhite(Colour colour) {
    if (Luminance(colour) <= LightestOnWhite) return colour;
    constexpr float Warmth = 0.35f;
    const float yellow = std::max(0.0f, std::min(colour.r, colour.g) - colour.b);
    colour.g *= 1 - Warmth * yellow;
    const float luminance = Luminance(colour);
    if (luminance <= LightestOnWhite) return colour;
    const float share = std::pow(LightestOnWhite / luminance, 1 / 2.2f);
    return {colour.r * share, colour.g * share, colour.b * share, colour.a};
}

constexpr float LightestOfAll = 0.8f;   // a text that is lighter stands on a dark ground
constexpr float DarkestOnNavy = 0.34f;  // the luminance that stands out well there

/// Red and blue turn paler. Greys stay: a word in black has a light plate of its own.
Colour ReadableOnNavy(Colour colour) {
    const float most = std::max({colour.r, colour.g, colour.b});
    const float least = std::min({colour.r, colour.g, colour.b});
    const float luminance = Luminance(colour);
    if (most - least < 0.5f || luminance >= DarkestOnNavy) return colour;
    // White has a luminance of 1, and what is added counts as light does.
    const float white = (DarkestOnNavy - luminance) / (1 - luminance);
    const auto paler = [white](float part) {
        return std::pow(ToLinear(part) * (1 - white) + white, 1 / 2.2f);
    };
    return {paler(colour.r), paler(colour.g), paler(colour.b), colour.a};
}

/// Calls `use` for each piece between tags, and `change` for each tag.
template <class Use, class Change>
void Walk(std::string_view text, Use use, Change change) {
    size_t start = 0, next = 0;
    while ((next = text.find_first_of("[<", next)) != text.npos) {
        const auto tag = ReadTag(text.substr(next));
        if (!tag) {
            ++next;
            continue;
        }
        if (next > start) use(text.substr(start, next - start));
        change(*tag);
        start = next += tag->length;
    }
    if (start < text.size()) use(text.substr(start));
}

}  // namespace

std::vector<TextRun> Markup::Cut(std::string_view text, Colour colour, const TextStyle& style) {
    std::vector<TextRun> runs;
    std::vector<Colour> colours{colour};
    float alpha = 1;
    const float luminance = Luminance(colour);
    const auto readable = [luminance](Colour tag) {
        if (luminance <= LightestOnWhite) return ReadableOnWhite(tag);
        return luminance >= LightestOfAll ? ReadableOnNavy(tag) : tag;
    };
    Walk(
        text,
        [&](std::string_view piece) {
            const Colour now = colours.back().WithAlpha(colours.back().a * alpha);
            runs.push_back({piece, Tinted(style, now)});
        },
        [&](const Tag& tag) {
            if (tag.kind == Tag::Alpha)
                alpha = tag.colour.a;
            else if (tag.kind == Tag::Open)
                colours.push_back(readable(tag.colour).WithAlpha(tag.colour.a * colour.a));
            else if (colours.size() > 1)
                colours.pop_back();
        });
    return runs;
}

TextStyle Markup::Tinted(TextStyle style, Colour colour) {
    style.top = Multiply(style.top, colour);
    style.bottom = Multiply(style.bottom, colour);
    style.outline.a *= colour.a;
    return style;
}

size_t Markup::SkipTags(std::string_view text, size_t offset) {
    while (offset < text.size()) {
        const auto tag = ReadTag(text.substr(offset));
        if (!tag) break;
        offset += tag->length;
    }
    return offset;
}

std::string Markup::WithoutTags(std::string_view text) {
    std::string plain;
    Walk(
        text, [&](std::string_view piece) { plain += piece; }, [](const Tag&) {});
    return plain;
}

}  // namespace toolkit
