#pragma once

#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

#include "engine/text/TextLayout.h"
#include "toolkit/Toolkit.h"

namespace toolkit {

/// The tags that labels understand inside their texts:
///
///     [FF2C00]red[-]  [44D300FF]with alpha[-]   a colour, and back to the one before
///     [80]pale                                  the alpha of all that follows
///     <color=red>red</color>                    the same as the first
///
/// Everything else in brackets is text. Texts colour their words without knowing the ground: in a
/// dark text, which stands on a light one, colours that are too light to be read are darkened; in
/// a white text, which stands on a dark one, red and blue turn paler.
class Markup {
public:
    /// The text without its tags, cut where the colour changes. Tag colours stand in for `colour`;
    /// the style's own colours, a gradient, multiply both. The runs look into `text`.
    static std::vector<TextRun> Cut(std::string_view text, Colour colour, const TextStyle& style);

    /// The style with all its colours multiplied.
    static TextStyle Tinted(TextStyle style, Colour colour);

    /// Behind all the tags that start at this byte; the same byte when none does.
    static size_t SkipTags(std::string_view text, size_t offset);

    static std::string WithoutTags(std::string_view text);
};

}  // namespace toolkit
