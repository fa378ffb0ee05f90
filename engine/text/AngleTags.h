#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "engine/text/TextLayout.h"

namespace engine {

/// Cuts a text at its tags: <color=red>, <color="#FF0000">, with two more digits for alpha, and
/// <b>. </color> and </b> return to what was before. Anything else in angle brackets is text. The
/// runs look into `text`, which must outlive them.
std::vector<TextRun> CutAngleTags(std::string_view text, const TextStyle& style);

/// The colour that such a tag names: red, #FF0000 or "#FF0000FF". None for anything else.
std::optional<Colour> ReadTagColour(std::string_view text);

}  // namespace engine
