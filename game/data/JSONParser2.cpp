/*
 * Parses JSON into nested variants by moving one index, pos, over the text. A parse function
 * starts on the first character of its value and stops on the last, and Advance begins one
 * character later, so an inner closing bracket isn't taken for the outer one. The end of the text
 * closes whatever arrays and objects are still open.
 */
#include "game/data/JSONParser2.h"

#include <fmt/format.h>

#include <stdexcept>

#include "engine/data/Json.h"
#include "engine/text/Utf8.h"
#include "game/data/NumberText.h"

namespace game {

JSONParser2::Value JSONParser2::Parse(std::string_view json) {
    JSONParser2 parser(json);
    parser.pos = json.find_first_of("[{");
    if (parser.pos == json.npos) return {};
    return json[parser.pos] == '[' ? parser.parseArray() : parser.parseObject();
}

bool JSONParser2::Advance(std::string_view skipped) {
    // Stops at data.size() when nothing is left, also if pos already lies past the end after a
    // cut-off true or null.
    pos = std::min(data.find_first_not_of(skipped, pos + 1), data.size());
    return pos < data.size();
}

JSONParser2::Value JSONParser2::parseArray() {
    if (++m_depth > engine::JsonDocument::DeepestNesting) {
        throw std::invalid_argument("the JSON text is nested too deeply");
    }
    Array items;
    while (Advance(" \t\r\n,") && data[pos] != ']') {
        const char next = data[pos];
        items.push_back(next == '[' ? parseArray() : next == '{' ? parseObject() : parseValue());
    }
    --m_depth;
    return items;
}

JSONParser2::Value JSONParser2::parseObject() {
    if (++m_depth > engine::JsonDocument::DeepestNesting) {
        throw std::invalid_argument("the JSON text is nested too deeply");
    }
    Object members;
    std::string key;
    bool hasKey = false;
    // Colons are skipped like commas, so hasKey alone tells whether a key or a value comes next.
    while (Advance(" \t\r\n,:") && data[pos] != '}') {
        const char next = data[pos];
        if (!hasKey && next != '[' && next != '{') {
            key = parseString();
            hasKey = true;
            continue;
        }
        Value value = next == '[' ? parseArray() : next == '{' ? parseObject() : parseValue();
        // A value without a key is dropped, and a repeated key keeps its last value: {"a":1,"a":2}
        // gives 2.
        if (hasKey) members[key] = std::move(value);
        hasKey = false;
    }
    --m_depth;
    return members;
}

JSONParser2::Value JSONParser2::parseValue() {
    switch (data[pos]) {
        case '"':
            return parseString();
        case 't':
            pos += 3;
            return true;
        case 'f':
            pos += 4;
            return false;
        case 'n':
            pos += 3;
            return {};
        default:
            break;
    }
    const size_t end = std::min(data.find_first_of(",:}]", pos), data.size());
    const std::string_view text = data.substr(pos, end - pos);
    // Back onto the number's last character, where Advance goes on from: in [12] end is 3 and pos
    // becomes 2.
    pos = end == pos ? end : end - 1;
    if (const auto integer = NumberText::ReadInteger<int64_t>(text)) return *integer;
    if (const auto real = NumberText::ReadReal(text)) return *real;
    throw std::invalid_argument(fmt::format("{} is no JSON value", text));
}

std::string JSONParser2::parseString() {
    std::string text;
    while (++pos < data.size()) {
        const char next = data[pos];
        const bool isEscape = next == '\\' && pos + 1 < data.size() && data[pos + 1] != 'u';
        if (isEscape) {
            ++pos;
        } else if (next == '"') {
            break;
        }
        text += data[pos];
    }
    return engine::DecodeEscapes(text);
}

}  // namespace game
