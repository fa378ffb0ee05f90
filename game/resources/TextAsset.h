#pragma once

#include <string>

#include "engine/core/Asset.h"

namespace game {

/// A text file of the content folder: .json or .txt.
struct TextAsset : engine::Asset {
    std::string text;
};

}  // namespace game
