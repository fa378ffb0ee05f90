#pragma once

#include <string>
#include <string_view>

namespace game {

/// Texts that players typed, in the form in which the server keeps them.
class UtilCommonString {
public:
    /// ASCII symbols become their full-width forms; the percent sign stays.
    static std::string ReplaceSymbolString(std::string_view str);
    static char32_t ReplaceSymbolChar(char32_t input);
};

}  // namespace game
