#pragma once

#include <string>
#include <variant>

#include "engine/core/Ref.h"

namespace engine {

/// What a call by name may hand over: nothing, a number, a text, or a node or component.
using Argument = std::variant<std::monostate, int, float, std::string, Ref<Object>>;

}  // namespace engine
