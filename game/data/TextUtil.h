#pragma once

#include <string>
#include <string_view>
#include "game/Game.h"

namespace game {

/// The small markup of texts from tables and replies.
class TextUtil {
public:
    /// Line-break tags become line feeds.
    static std::string convTag(std::string_view text);
    /// "&amp;" and its like become the characters that they stand for.
    static std::string decodeHtmlspecialchars(std::string_view text);

    /// Of the node's 3D text, when it has one.
    static void setText(const Ref<Node>& obj, const std::string& text);
    /// Puts a value in place of every `tag` in the node's 3D text, or in another text to show
    /// there.
    static void setTextParam(const Ref<Node>& obj, std::string_view tag, std::string_view param);
    static void setTextParam(const Ref<Node>& obj, const std::string& originalStr,
                             std::string_view tag, std::string_view param);
    static void setTextParam(const Ref<Node>& obj, const Ref<Node>& obj2, std::string_view tag,
                             std::string_view param);
};

}  // namespace game
