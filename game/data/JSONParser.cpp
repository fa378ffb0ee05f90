#include "game/data/JSONParser.h"

#include <charconv>

#include "engine/data/Json.h"
#include "engine/text/Utf8.h"
#include "game/app/Debug.h"
#include "game/data/FlashCompatibleConvert.h"

namespace game {

namespace {

constexpr int End = FlashCompatibleTextReader::End;

struct Malformed {
    const char* what;
};

}  // namespace

std::shared_ptr<JSONNode> JSONParser::Parse(FlashCompatibleTextReader text) {
    reader = std::move(text);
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
    if (++m_depth > JsonDocument::DeepestNesting) throw Malformed{"nested too deeply"};
    reader.SkipWhitespace();
    if (reader.Peek() != '{') throw Malformed{"no starting '{'"};
    reader.Read();
    const auto node = std::make_shared<JSONNode>();
    while (true) {
        reader.SkipWhitespace();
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
            Skip(next == 't' ? 4 : 5);
            return std::make_shared<JSONBooleanFieldValue>(next == 't');
        case 'n':
            Skip(4);
            return std::make_shared<JSONNullFieldValue>();
        default:
            if (next != '-' && !FlashCompatibleConvert::IsDigit(next)) return nullptr;
            return std::make_shared<JSONNumberFieldValue>(ReadNumber());
    }
}

void JSONParser::Skip(int count) {
    for (int i = 0; i < count; ++i) reader.Read();
}

std::string JSONParser::ReadString() {
    const int quote = reader.Read();
    std::string text;
    while (reader.Peek() != quote) {
        const int character = reader.Read();
        if (character == End) throw Malformed{"the text ends inside a string"};
        AppendCharacter(text, character == '\\' ? ReadEscape() : static_cast<char32_t>(character));
    }
    reader.Read();
    return text;
}

char32_t JSONParser::ReadEscape() {
    const int character = reader.Read();
    switch (character) {
        case 'b':
            return '\b';
        case 'f':
            return '\f';
        case 'n':
            return '\n';
        case 'r':
            return '\r';
        case 't':
            return '\t';
        case 'u':
            break;
        case End:
            throw Malformed{"the text ends inside a string"};
        default:
            return static_cast<char32_t>(character);
    }
    const int code = ReadHexDigits();
    if (code < 0xD800 || code >= 0xE000) return static_cast<char32_t>(code);
    // Characters beyond 0xFFFF come as two codes.
    if (code >= 0xDC00 || reader.Read() != '\\' || reader.Read() != 'u') return BrokenCharacter;
    const int second = ReadHexDigits();
    if (second < 0xDC00 || second >= 0xE000) return BrokenCharacter;
    return static_cast<char32_t>(0x10000 + ((code - 0xD800) << 10) + (second - 0xDC00));
}

int JSONParser::ReadHexDigits() {
    std::string digits;
    for (int i = 0; i < 4; ++i) AppendCharacter(digits, static_cast<char32_t>(reader.Read()));
    unsigned code = 0;
    const char* end = digits.data() + digits.size();
    if (std::from_chars(digits.data(), end, code, 16).ptr != end) {
        throw Malformed{"an escape without four digits"};
    }
    return static_cast<int>(code);
}

double JSONParser::ReadNumber() {
    std::string text;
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
        if (!value) throw Malformed{"a list holds something that is no value"};
        list->value.push_back(std::move(value));
    }
    reader.Read();
    --m_depth;
    return list;
}

}  // namespace game
