#pragma once

#include <string_view>

#include "engine/graphics/Picture.h"
#include "host/SampleCards.h"

namespace host {

/// Draws what an image server would send for a path, as long as nobody has brought the real
/// picture: players in the colours that their club has on `cards`, uniforms and skin for models,
/// numbers, and plates with the path on them. In any thread.
engine::Picture DrawSamplePicture(std::string_view path, const SampleCards& cards);

}  // namespace host
