#pragma once

#include <string>
#include <string_view>

namespace game {

/// The small markup of texts from tables and replies.
class TextUtil {
public:
    /// Line-break tags become line feeds.
    static std::string convTag(std::string_view text);
    /// "&amp;" and its like become the characters that they stand for.
    static std::string decodeHtmlspecialchars(std::string_view text);
};

}  // namespace game
