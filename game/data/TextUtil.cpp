#include "game/data/TextUtil.h"

#include <utility>

#include "engine/core/Text.h"

namespace game {

std::string TextUtil::convTag(std::string_view text) {
    std::string result(text);
    for (const char* tag : {"¥n", "\\n", "<br/>", "<br />"}) {
        result = engine::Replace(result, tag, "\n");
    }
    return result;
}

std::string TextUtil::decodeHtmlspecialchars(std::string_view text) {
    static constexpr std::pair<std::string_view, std::string_view> Entities[] = {
        {"&amp;", "&"},   {"&#039;", "'"}, {"&apos;", "'"},
        {"&quot;", "\""}, {"&lt;", "<"},   {"&gt;", ">"},
    };
    std::string result(text);
    for (const auto& [entity, character] : Entities) {
        result = engine::Replace(result, entity, character);
    }
    return result;
}

}  // namespace game
