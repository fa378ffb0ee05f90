#pragma once

#include <string_view>

#include "toolkit/Drawing.h"

namespace toolkit {

/// What stands in for a picture that nobody has drawn yet: a rectangle in a colour made from its
/// name, and the name.
class Plate {
public:
    static void Draw(Drawing& drawing, const Rectangle& area, std::string_view name, Colour tint);
};

}  // namespace toolkit
