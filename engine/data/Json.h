#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

struct JsonMember;

/// One value of a parsed text. It lives in its JsonDocument, which everyone who keeps a value
/// keeps.
struct JsonValue {
    enum class Kind : uint8_t { Null, Bool, Integer, Real, Text, List, Object };

    Kind kind = Kind::Null;
    uint32_t size = 0;  // of a text, a list or an object
    union {
        int64_t integer = 0;  // a Bool is 0 or 1
        double real;
        const char* text;
        JsonValue* items;
        JsonMember* members;
    };

    std::string_view Text() const { return {text, size}; }
    /// Whether it is one of the ways in which servers write "there is none": null, false, "", []
    /// and {}.
    bool IsNone() const;
    /// Null when there is no such member. `hint` is where the search starts, and moves on: members
    /// that are read in the order of the text cost one comparison each.
    JsonValue* Find(std::string_view key, uint32_t& hint) const;
    JsonValue* Find(std::string_view key) const {
        uint32_t hint = 0;
        return Find(key, hint);
    }
};

struct JsonMember {
    JsonValue key, value;
};

/// A parsed JSON text. Objects keep the order of their members; a repeated key keeps its first
/// place and its last value. A number without a point is a signed 64-bit integer, or 0 when it
/// doesn't fit or has an exponent; one with a point is real. Texts are mended as MendUtf8 does, and
/// may hold control characters as they are.
class JsonDocument {
public:
    static constexpr int DeepestNesting = 512;

    /// None when the text isn't JSON, or is nested too deeply.
    static std::shared_ptr<JsonDocument> Parse(std::string_view text);

    JsonValue& Root() { return m_root; }

private:
    struct Builder;

    static std::shared_ptr<JsonDocument> ParseStrictly(std::string_view text);

    std::vector<std::unique_ptr<char[]>> m_memory;  // the text, then items and members
    JsonValue m_root;
};

/// Writes JSON text piece by piece, without white space:
///     JsonWriter writer;
///     writer.BeginObject().Key("url").Value(url).Key("n").Value(3).EndObject();
class JsonWriter {
public:
    JsonWriter& BeginObject() { return Open('{'); }
    JsonWriter& EndObject() { return Close('}'); }
    JsonWriter& BeginList() { return Open('['); }
    JsonWriter& EndList() { return Close(']'); }
    JsonWriter& Key(std::string_view key);

    JsonWriter& Value(std::string_view text);
    JsonWriter& Value(const char* text) { return Value(std::string_view(text)); }
    JsonWriter& Value(const std::string& text) { return Value(std::string_view(text)); }
    JsonWriter& Value(bool value) { return Raw(value ? "true" : "false"); }
    JsonWriter& Value(int value) { return Value(static_cast<int64_t>(value)); }
    JsonWriter& Value(int64_t value);
    JsonWriter& Value(float value);
    JsonWriter& Value(double value);
    JsonWriter& Value(const JsonValue& value);
    JsonWriter& Null() { return Raw("null"); }
    /// A piece that is JSON already.
    JsonWriter& Raw(std::string_view json);

    std::string Text() const { return m_text.substr(0, m_size); }
    std::string Take();

private:
    JsonWriter& Open(char bracket);
    JsonWriter& Close(char bracket);
    /// The place for so many characters more.
    char* Add(size_t count) {
        if (m_text.size() - m_size < count) Grow(count);
        return m_text.data() + std::exchange(m_size, m_size + count);
    }
    void Grow(size_t count);
    void Add(std::string_view text);
    void Separate();
    void Quote(std::string_view text);
    template <class Real>
    JsonWriter& WriteReal(Real value);

    std::string m_text;  // grows ahead of what is written
    size_t m_size = 0;
    bool m_follows = false;  // something stands before, on the same level
};

}  // namespace engine
