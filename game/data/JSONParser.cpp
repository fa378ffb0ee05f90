/*
 * Parses JSON by recursive descent, looking one character ahead in the reader to choose what comes
 * next. ReadObject and ReadList call ReadValue, which calls them back for nested values. Broken
 * text is thrown as Malformed from any depth and caught in Parse, which logs it and returns none.
 * Parse sets the reader and the depth anew, so one parser can be used again.
 */
#include "game/data/JSONParser.h"

#include <cstring>

#include "engine/data/Json.h"
#include "engine/text/Utf8.h"
#include "game/app/Debug.h"
#include "game/data/FlashCompatibleConvert.h"

namespace game {

namespace {

constexpr int End = FlashCompatibleTextReader::End;

// Not a std::exception: Parse's catch takes these alone, and std::invalid_argument from a bad
// number passes through.
struct Malformed {
    const char* what;
};

}  // namespace

std::shared_ptr<JSONNode> JSONParser::Parse(FlashCompatibleTextReader text) {
    reader = std::move(text);
    // A throw skips the countdown in ReadObject and ReadList, so an earlier parse may have left a
    // count.
    m_depth = 0;
    if (reader.Peek() == End) return nullptr;
    try {
        return ReadObject();
    } catch (const Malformed& error) {
        Debug::LogError("malformed json: {}", error.what);
        return nullptr;
    }
}

std::shared_ptr<JSONNode> JSONParser::ReadObject() {
    // Bounds the recursion. Objects and lists share the count: {"a":[{}]} goes three deep.
    if (++m_depth > JsonDocument::DeepestNesting) throw Malformed{"nested too deeply"};
    reader.SkipWhitespace();
    if (reader.Peek() != '{') throw Malformed{"no starting '{'"};
    reader.Read();
    const auto node = std::make_shared<JSONNode>();
    while (true) {
        reader.SkipWhitespace();
        // One comma is skipped before a name and none is required, so {"a":1,} and {"a":1 "b":2}
        // are both read.
        if (reader.Peek() == ',') {
            reader.Read();
            reader.SkipWhitespace();
        }
        if (reader.Peek() == '}') break;
        std::string name = ReadFieldName();
        reader.Read();  // the colon
        node->AddField(std::move(name), ReadValue());
    }
    reader.Read();
    --m_depth;
    return node;
}

/// Leaves the reader before the colon. White space inside a name is dropped.
std::string JSONParser::ReadFieldName() {
    std::string name;
    const int quote = reader.Peek();
    if (quote == '"' || quote == '\'') {
        for (const char character : ReadString()) {
            if (!IsWhitespace(character)) name += character;
        }
    }
    // Reads a whole name without quotes, or whatever stands between a closing quote and the colon,
    // which is added to the name: "a"b: gives ab.
    for (reader.SkipWhitespace(); reader.Peek() != ':'; reader.SkipWhitespace()) {
        if (reader.Peek() == '}') throw Malformed{"read '}' before reading ':'"};
        if (reader.Peek() == End) throw Malformed{"the text ends inside a name"};
        AppendCharacter(name, static_cast<char32_t>(reader.Read()));
    }
    return name;
}

/// None when no value starts here.
JSONFieldValue JSONParser::ReadValue() {
    reader.SkipWhitespace();
    const int next = reader.Peek();
    switch (next) {
        case '"':
        case '\'':
            return std::make_shared<JSONStringFieldValue>(ReadString());
        case '[':
            return ReadList();
        case '{':
            return std::make_shared<JSONObjectFieldValue>(ReadObject());
        case 't':
        case 'f':
            Take(next == 't' ? 4 : 5);
            return std::make_shared<JSONBooleanFieldValue>(next == 't');
        case 'n':
            Take(4);
            return std::make_shared<JSONNullFieldValue>();
        default:
            // The character stays unread. {"a":} thus adds a field with no value, while ReadList
            // throws.
            if (next != '-' && !FlashCompatibleConvert::IsDigit(next)) return nullptr;
            return std::make_shared<JSONNumberFieldValue>(ReadNumber());
    }
}

std::string JSONParser::ReadString() {
    const int quote = reader.Read();
    std::string text;
    for (int next = reader.Read(); next != quote; next = reader.Read()) {
        if (next == End) throw Malformed{"the text ends inside a string"};
        if (next == '\\') {
            text += ReadEscape();
        } else {
            AppendCharacter(text, static_cast<char32_t>(next));
        }
    }
    return text;
}

std::string JSONParser::ReadEscape() {
    const int next = reader.Read();
    constexpr std::string_view Letters = "bfnrt", Characters = "\b\f\n\r\t";
    // Without the range check a character such as U+0162 would be cut to 0x62, the letter b, and
    // come out as a backspace.
    const size_t known = next < 0x80 ? Letters.find(static_cast<char>(next)) : Letters.npos;
    if (known != Letters.npos) return {Characters[known]};
    std::string text;
    if (next != 'u') {
        if (next != End) AppendCharacter(text, static_cast<char32_t>(next));
        return text;
    }
    text = "\\u" + Take(4);
    const bool isFirstHalf = (text[2] | 0x20) == 'd' && strchr("89abAB", text[3]);
    if (isFirstHalf && reader.Peek() == '\\') {
        Take(1);
        // The backslash had to be taken to see what follows it. With no u there, the first half is
        // decoded alone and the escape already begun is read on.
        if (reader.Peek() != 'u') return DecodeEscapes(text) + ReadEscape();
        text += "\\" + Take(5);
    }
    return DecodeEscapes(text);
}

/// So many characters, as they are.
std::string JSONParser::Take(int count) {
    std::string text;
    for (int i = 0; i < count; ++i) {
        if (reader.Peek() == End) throw Malformed{"the text ends inside a value"};
        AppendCharacter(text, static_cast<char32_t>(reader.Read()));
    }
    return text;
}

double JSONParser::ReadNumber() {
    std::string text;
    // The character that ends the number stays unread, because ReadList and ReadObject look for
    // it.
    for (int next = reader.Peek();
         next != End && next != ',' && next != ']' && next != '}' && !IsWhitespace(next);
         next = reader.Peek()) {
        AppendCharacter(text, static_cast<char32_t>(reader.Read()));
    }
    return FlashCompatibleConvert::ToDouble(FlashCompatibleConvert::WithoutExponentPlus(text));
}

JSONFieldValue JSONParser::ReadList() {
    if (++m_depth > JsonDocument::DeepestNesting) throw Malformed{"nested too deeply"};
    reader.Read();
    const auto list = std::make_shared<JSONListFieldValue>();
    for (reader.SkipWhitespace(); reader.Peek() != ']'; reader.SkipWhitespace()) {
        if (reader.Peek() == ',') {
            reader.Read();
            continue;
        }
        JSONFieldValue value = ReadValue();
        // Also ends an unclosed list: at the end of the text ReadValue finds no value.
        if (!value) throw Malformed{"a list holds something that is no value"};
        list->value.push_back(std::move(value));
    }
    reader.Read();
    --m_depth;
    return list;
}

}  // namespace game
