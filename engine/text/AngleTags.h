#pragma once

#include <string_view>
#include <vector>

#include "engine/text/TextLayout.h"

namespace engine {

/// Cuts a text at its tags: <color=red>, <color="#FF0000">, with two more digits for alpha, and
/// <b>. </color> and </b> return to what was before. Anything else in angle brackets is text. The
/// runs look into `text`, which must outlive them.
std::vector<TextRun> CutAngleTags(std::string_view text, const TextStyle& style);

}  // namespace engine
