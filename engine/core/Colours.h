#pragma once

#include <optional>
#include <string_view>

#include "engine/core/Maths.h"

namespace engine {

/// The colours that scenes and templates use by name, from content/colours.xml:
/// <Label colour="ink"/>. One place to change how the whole game looks.
class Colours {
public:
    static std::optional<Colour> Find(std::string_view name);
};

}  // namespace engine
