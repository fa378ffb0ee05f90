/*
 * Turns markup in texts into plain characters and fills placeholders in nodes' 3D texts. The
 * setTextParam overloads all lead to the one that takes a text: it replaces the tag there and
 * hands the result to setText, which does nothing without a node or a Text3D.
 */
#include "game/data/TextUtil.h"

#include <utility>

#include "engine/core/Text.h"
#include "engine/text/Text3D.h"

namespace game {

std::string TextUtil::convTag(std::string_view text) {
    std::string result(text);
    // The second tag is a backslash and an n as two characters, not a line feed.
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

void TextUtil::setText(const Ref<Node>& obj, const std::string& text) {
    if (const auto shown = obj ? obj->Get<Text3D>() : nullptr) shown->text = text;
}

void TextUtil::setTextParam(const Ref<Node>& obj, std::string_view tag, std::string_view param) {
    // The node is source and target at once, so the tag is normally gone after one call. To show
    // another value later, pass the original text instead.
    setTextParam(obj, obj, tag, param);
}

void TextUtil::setTextParam(const Ref<Node>& obj, const std::string& originalStr,
                            std::string_view tag, std::string_view param) {
    // Without the tag the node isn't touched at all, so originalStr itself isn't shown either.
    if (tag.empty() || originalStr.find(tag) == originalStr.npos) return;
    setText(obj, Replace(originalStr, tag, param));
}

void TextUtil::setTextParam(const Ref<Node>& obj, const Ref<Node>& obj2, std::string_view tag,
                            std::string_view param) {
    if (const auto source = obj2 ? obj2->Get<Text3D>() : nullptr) {
        setTextParam(obj, std::string(source->text), tag, param);
    }
}

}  // namespace game
