#pragma once

#include <string>
#include <string_view>

namespace game {

/// Reads the numbers and switches that the game's own streams write, whatever the device's
/// language. What doesn't fit throws std::invalid_argument.
class FlashCompatibleConvert {
public:
    /// A point or a comma may separate the fraction; a plus sign is refused.
    static double ToDouble(std::string_view s);
    static int ToInt32(std::string_view s);
    static bool ToBoolean(std::string_view s);  // "true" or "false" in any letter case
    static bool IsDigit(int c) { return c >= '0' && c <= '9'; }

    /// The writers put a plus sign before a large exponent, which ToDouble refuses.
    static std::string WithoutExponentPlus(std::string s);
};

}  // namespace game
