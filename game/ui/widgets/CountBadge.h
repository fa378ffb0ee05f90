#pragma once

#include <string_view>

#include "toolkit/Label.h"

namespace game {

using namespace toolkit;

/// How many things wait: a label whose node is the badge. A child "Plate" gets as wide as the text.
struct CountBadge {
    /// Hidden below 1. Above `most` it says `beyond`.
    static void Show(const Ref<Label>& badge, int number, int most, std::string_view beyond);
};

}  // namespace game
