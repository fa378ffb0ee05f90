#pragma once

#include "engine/graphics/Picture.h"
#include "engine/text/TextLayout.h"

namespace engine {

/// Writes a text into pixels, for textures that carry one. Its alignment point is at `origin`, in
/// pixels from the top left.
void WriteOnPicture(Picture& picture, const TextLayout& text, Vec2 origin);

}  // namespace engine
