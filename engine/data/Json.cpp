#include "engine/data/Json.h"

#include <rapidjson/reader.h>

#include <array>
#include <charconv>
#include <cmath>
#include <cstring>
#include <vector>

namespace engine {

JsonValue* JsonValue::Find(std::string_view key, uint32_t& hint) const {
    if (kind != Kind::Object) return nullptr;
    for (uint32_t left = size; left > 0; --left) {
        if (hint >= size) hint = 0;
        JsonMember& member = members[hint++];
        if (member.key.size == key.size() &&
            std::memcmp(member.key.text, key.data(), key.size()) == 0) {
            return &member.value;
        }
    }
    return nullptr;
}

namespace {

/// Finds repeated keys of one object.
class SeenKeys {
public:
    /// The earlier member of that key; or null, and the key counts as seen.
    JsonMember* Find(std::string_view key, JsonMember* members, uint32_t count) {
        if (count < FewMembers) return Search(key, members, count);
        if (m_slots.empty()) Fill(members, count);
        if (count * 2 >= m_slots.size()) Fill(members, count);
        const size_t mask = m_slots.size() - 1;
        for (size_t at = Hash(key) & mask;; at = (at + 1) & mask) {
            if (m_slots[at] == 0) {
                m_slots[at] = count + 1;
                return nullptr;
            }
            JsonMember& member = members[m_slots[at] - 1];
            if (member.key.Text() == key) return &member;
        }
    }

private:
    static constexpr uint32_t FewMembers = 12;

    static JsonMember* Search(std::string_view key, JsonMember* members, uint32_t count) {
        for (uint32_t i = 0; i < count; ++i) {
            if (members[i].key.Text() == key) return &members[i];
        }
        return nullptr;
    }

    static uint32_t Hash(std::string_view key) {
        uint64_t first = 0, last = 0;  // names differ in their ends or in their length
        const size_t part = std::min<size_t>(key.size(), 8);
        std::memcpy(&first, key.data(), part);
        std::memcpy(&last, key.data() + key.size() - part, part);
        uint64_t hash = (first ^ (last << 1) ^ key.size()) * 0x9e3779b97f4a7c15;
        for (size_t i = 8; i + 8 < key.size(); i += 8) {  // long keys may differ in the middle
            std::memcpy(&first, key.data() + i, 8);
            hash = (hash ^ first) * 0x9e3779b97f4a7c15;
        }
        return static_cast<uint32_t>(hash >> 32);
    }

    void Fill(JsonMember* members, uint32_t count) {
        size_t size = 64;
        while (size < count * 4u) size *= 2;
        m_slots.assign(size, 0);
        for (uint32_t i = 0; i < count; ++i) {
            size_t at = Hash(members[i].key.Text()) & (size - 1);
            while (m_slots[at] != 0) at = (at + 1) & (size - 1);
            m_slots[at] = i + 1;
        }
    }

    std::vector<uint32_t> m_slots;  // place of a member, plus one; 0 is free
};

}  // namespace

/// Takes what the reader finds. Values wait on a stack until their list or object ends.
struct JsonDocument::Builder {
    explicit Builder(std::pmr::memory_resource& memory) : memory(memory) { open.reserve(256); }

    std::pmr::memory_resource& memory;
    std::vector<JsonValue> open;
    int depth = 0;

    JsonValue& Push(JsonValue::Kind kind, size_t size = 0) {
        JsonValue& value = open.emplace_back();
        value.kind = kind;
        value.size = static_cast<uint32_t>(size);
        return value;
    }

    bool Null() {
        Push(JsonValue::Kind::Null);
        return true;
    }
    bool Bool(bool value) {
        Push(JsonValue::Kind::Bool).integer = value;
        return true;
    }
    bool String(const char* text, rapidjson::SizeType size, bool) {
        Push(JsonValue::Kind::Text, size).text = text;
        return true;
    }
    bool Key(const char* text, rapidjson::SizeType size, bool copy) {
        return String(text, size, copy);
    }
    bool RawNumber(const char* text, rapidjson::SizeType size, bool) {
        const char* end = text + size;
        if (std::memchr(text, '.', size)) {
            JsonValue& value = Push(JsonValue::Kind::Real);
            value.real = 0;
            const auto [stop, error] = std::from_chars(text, end, value.real);
            if (error == std::errc::result_out_of_range) {
                value.real = std::strtod(std::string(text, size).c_str(), nullptr);
            }
        } else {
            JsonValue& value = Push(JsonValue::Kind::Integer);
            const auto [stop, error] = std::from_chars(text, end, value.integer);
            if (stop != end || error != std::errc{}) value.integer = 0;
        }
        return true;
    }
    // Numbers come as text.
    bool Int(int) { return false; }
    bool Uint(unsigned) { return false; }
    bool Int64(int64_t) { return false; }
    bool Uint64(uint64_t) { return false; }
    bool Double(double) { return false; }

    bool StartArray() { return ++depth <= DeepestNesting; }
    bool StartObject() { return ++depth <= DeepestNesting; }

    template <class T>
    T* Allocate(size_t count) {
        return static_cast<T*>(memory.allocate(std::max<size_t>(count, 1) * sizeof(T), alignof(T)));
    }

    bool EndArray(rapidjson::SizeType count) {
        --depth;
        auto* items = Allocate<JsonValue>(count);
        std::uninitialized_copy(open.end() - count, open.end(), items);
        open.resize(open.size() - count);
        Push(JsonValue::Kind::List, count).items = items;
        return true;
    }

    bool EndObject(rapidjson::SizeType count) {
        --depth;
        auto* members = Allocate<JsonMember>(count);
        const JsonValue* from = open.data() + open.size() - 2 * size_t(count);
        uint32_t kept = 0;
        SeenKeys seen;
        for (uint32_t i = 0; i < count; ++i, from += 2) {
            if (JsonMember* earlier = seen.Find(from[0].Text(), members, kept)) {
                earlier->value = from[1];
            } else {
                members[kept++] = {from[0], from[1]};
            }
        }
        open.resize(open.size() - 2 * size_t(count));
        Push(JsonValue::Kind::Object, kept).members = members;
        return true;
    }
};

std::shared_ptr<JsonDocument> JsonDocument::Parse(std::string text) {
    constexpr unsigned flags = rapidjson::kParseInsituFlag | rapidjson::kParseValidateEncodingFlag |
                               rapidjson::kParseIterativeFlag |
                               rapidjson::kParseNumbersAsStringsFlag;
    auto document = std::make_shared<JsonDocument>();
    document->m_text = std::move(text);
    rapidjson::InsituStringStream stream(document->m_text.data());
    Builder builder(document->m_memory);
    if (rapidjson::Reader().Parse<flags>(stream, builder).IsError()) return nullptr;
    document->m_root = builder.open.back();
    return document;
}

JsonWriter& JsonWriter::Open(char bracket) {
    Separate();
    m_text += bracket;
    m_follows = false;
    return *this;
}

JsonWriter& JsonWriter::Close(char bracket) {
    m_text += bracket;
    m_follows = true;
    return *this;
}

void JsonWriter::Separate() {
    if (m_follows) m_text += ',';
    m_follows = true;
}

void JsonWriter::Quote(std::string_view text) {
    static constexpr auto escapes = [] {
        std::array<char, 256> table{};  // 0: as it is; u: by number
        for (int i = 0; i < 0x20; ++i) table[i] = 'u';
        table['\b'] = 'b', table['\f'] = 'f', table['\n'] = 'n', table['\r'] = 'r';
        table['\t'] = 't', table['"'] = '"', table['\\'] = '\\';
        return table;
    }();
    m_text += '"';
    size_t start = 0;
    for (size_t i = 0; i < text.size(); ++i) {
        const char escape = escapes[static_cast<unsigned char>(text[i])];
        if (!escape) continue;
        m_text.append(text, start, i - start);
        start = i + 1;
        m_text += '\\';
        m_text += escape;
        if (escape == 'u') {
            constexpr std::string_view digits = "0123456789abcdef";
            m_text += "00";
            m_text += digits[text[i] >> 4];
            m_text += digits[text[i] & 15];
        }
    }
    m_text.append(text, start);
    m_text += '"';
}

JsonWriter& JsonWriter::Key(std::string_view key) {
    Separate();
    Quote(key);
    m_text += ':';
    m_follows = false;
    return *this;
}

JsonWriter& JsonWriter::Value(std::string_view text) {
    Separate();
    Quote(text);
    return *this;
}

JsonWriter& JsonWriter::Value(int64_t value) {
    char digits[24];
    return Raw({digits, std::to_chars(digits, digits + sizeof digits, value).ptr});
}

/// The shortest text that reads back as the same number. It always has a point: without one it
/// would be read as an integer.
template <class Real>
JsonWriter& JsonWriter::WriteReal(Real value) {
    if (!std::isfinite(value)) return Null();
    char digits[40];
    const char* end = std::to_chars(digits, digits + sizeof digits, value).ptr;
    const std::string_view text(digits, end);
    if (text.find('.') != text.npos) return Raw(text);
    const size_t exponent = std::min(text.find('e'), text.size());
    return Raw(std::string(text.substr(0, exponent)) + ".0" + std::string(text.substr(exponent)));
}

JsonWriter& JsonWriter::Value(float value) {
    return WriteReal(value);
}

JsonWriter& JsonWriter::Value(double value) {
    return WriteReal(value);
}

JsonWriter& JsonWriter::Value(const JsonValue& value) {
    switch (value.kind) {
        case JsonValue::Kind::Null:
            return Null();
        case JsonValue::Kind::Bool:
            return Value(value.integer != 0);
        case JsonValue::Kind::Integer:
            return Value(value.integer);
        case JsonValue::Kind::Real:
            return Value(value.real);
        case JsonValue::Kind::Text:
            return Value(value.Text());
        case JsonValue::Kind::List:
            BeginList();
            for (uint32_t i = 0; i < value.size; ++i) Value(value.items[i]);
            return EndList();
        case JsonValue::Kind::Object:
            BeginObject();
            for (uint32_t i = 0; i < value.size; ++i) {
                Key(value.members[i].key.Text()).Value(value.members[i].value);
            }
            return EndObject();
    }
    return *this;
}

JsonWriter& JsonWriter::Raw(std::string_view json) {
    Separate();
    m_text += json;
    return *this;
}

}  // namespace engine
