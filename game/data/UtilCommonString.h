#pragma once

#include <string>
#include <string_view>

#include "engine/core/Enum.h"

namespace game {

/// Names that the whole game uses, and what players may write. Characters, not bytes, count.
struct UtilCommonString {
    INNER_ENUM(TextColorType, WHITE, YELLOW, RED, GREEN, BLUE, BLACK, ORANGE, CYAN)

    // Empty for an unknown id.
    static std::string_view GetPrefName(int prefId);
    static std::string_view GetTeamName(int teamId);  // 1 to 12 the clubs, 13 and 14 the leagues
    static std::string_view GetTeamShortName(int nTeamId);

    /// Puts the colour's tag around the text, for labels.
    static std::string ChangeTextColor(const std::string& str, TextColorType type);

    /// ASCII symbols become their full-width forms, except the percent sign: a label would read
    /// some of them as tags.
    static std::string ReplaceSymbolString(std::string_view str);
    static char32_t ReplaceSymbolChar(char32_t input);

    static bool isMiscellaneousSymbols(char32_t ch);
    /// Puts "*" in place of each pictograph, with the variation selector behind it.
    static std::string ReplaceEmojiToEmpty(std::string_view str);
};

}  // namespace game
