#pragma once

#include <vector>

#include "engine/graphics/Picture.h"
#include "tools/art/Drawing.h"

namespace art {

/// Drawings with their names and sizes, over a ground on which white and dark ones show.
engine::Picture DrawSheet(const std::vector<Drawing>& drawings, const Words& colours);

}  // namespace art
