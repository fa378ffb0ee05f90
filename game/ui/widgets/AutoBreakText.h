#pragma once

#include <string>
#include <string_view>

namespace game {

/// Line breaks for 3D texts. Tags between "<" and ">" don't count as characters.
struct AutoBreakText {
    /// Breaks after lineBreakNum + 1 characters, never behind the last one.
    static std::string GetAutoBreakedText(std::string_view message, int lineBreakNum);
    static int GetLineBreakeCount(std::string_view message);
    static bool IsLineBreak(char32_t c) { return c == U'\n'; }
};

}  // namespace game
