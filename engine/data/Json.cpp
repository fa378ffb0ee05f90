/*
 * Reads JSON into a tree of values and writes it back as text. Parse repairs what the strict
 * reader would refuse, and ParseStrictly copies the text into the document's memory, where
 * RapidJSON decodes it in place and reports each find to Builder. Builder keeps values on a stack
 * and moves them into the document's blocks when their list or object closes. Texts and keys point
 * into that copy, so values are good only as long as the document's memory. JsonWriter appends to
 * one growing buffer, and its m_follows decides where commas go.
 */
#include "engine/data/Json.h"

// The reader then looks at 16 characters of a text at a time.
#ifdef __SSE2__
#define RAPIDJSON_SSE2
#endif
#include <fast_float/fast_float.h>
#include <rapidjson/reader.h>

#include <array>
#include <charconv>
#include <cmath>
#include <cstring>
#include <vector>

#include "engine/text/Utf8.h"

namespace engine {

// False counts as none, but the numbers 0 and 0.0 don't. A text, list or object is none when it is
// empty.
bool JsonValue::IsNone() const {
    switch (kind) {
        case Kind::Null:
            return true;
        case Kind::Bool:
            return integer == 0;
        case Kind::Integer:
        case Kind::Real:
            return false;
        case Kind::Text:
        case Kind::List:
        case Kind::Object:
            return size == 0;
    }
    return false;
}

// The search starts at the hint and wraps round, so it looks at each member once at most. A hit
// leaves the hint one behind itself: members asked for in their stored order are found at the
// first comparison.
JsonValue* JsonValue::Find(std::string_view key, uint32_t& hint) const {
    if (kind != Kind::Object) return nullptr;
    for (uint32_t left = size; left > 0; --left) {
        // Covers a hint that ran off the end as well as one that was left by a larger object.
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
        // Small objects are scanned and need no table. The first call with 12 members builds one
        // from all that were kept so far.
        if (count < FewMembers) return Search(key, members, count);
        if (m_slots.empty()) Fill(members, count);
        // Keeps at least half of the slots free, so that the probing below surely meets a 0 and
        // ends. A table of 64 is rebuilt with 128 slots at 32 members.
        if (count * 2 >= m_slots.size()) Fill(members, count);
        const size_t mask = m_slots.size() - 1;
        for (size_t at = Hash(key) & mask;; at = (at + 1) & mask) {
            if (m_slots[at] == 0) {
                // The slot already names members[count], so the caller must store the new member
                // in just that place before the next call.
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
        // Takes in what lies between the two ends: for 20 bytes that is 8 to 15, as the last eight
        // cover 12 to 19.
        for (size_t i = 8; i + 8 < key.size(); i += 8) {  // long keys may differ in the middle
            std::memcpy(&first, key.data() + i, 8);
            hash = (hash ^ first) * 0x9e3779b97f4a7c15;
        }
        // A multiplication carries differences upwards, so the upper half is the better mixed one.
        return static_cast<uint32_t>(hash >> 32);
    }

    void Fill(JsonMember* members, uint32_t count) {
        // A power of two, so that size - 1 serves as a mask. At least four slots for each member:
        // 12 members get 64, 32 get 128.
        size_t size = 64;
        while (size < count * 4u) size *= 2;
        m_slots.assign(size, 0);
        // These members are known to have different keys, so any free slot will do and no keys are
        // compared.
        for (uint32_t i = 0; i < count; ++i) {
            size_t at = Hash(members[i].key.Text()) & (size - 1);
            while (m_slots[at] != 0) at = (at + 1) & (size - 1);
            m_slots[at] = i + 1;
        }
    }

    std::vector<uint32_t> m_slots;  // place of a member, plus one; 0 is free
};

/// Keys of earlier objects without a repeated one. The objects of a list mostly have the same keys
/// in the same order, and comparing them costs less than a search for repetitions.
class KnownKeys {
public:
    bool Match(const JsonMember* members, uint32_t count) const {
        // Counts that are equal modulo 16 share a place: objects with 3 and with 19 keys push each
        // other out, which costs a new search but never gives a wrong match.
        const auto& known = m_known[count % Size];
        if (known.size() != count) return false;
        for (uint32_t i = 0; i < count; ++i) {
            if (members[i].key.Text() != known[i]) return false;
        }
        return true;
    }
    void Remember(const JsonMember* members, uint32_t count) {
        auto& known = m_known[count % Size];
        known.resize(count);
        // Views, not copies: the keys lie in the document's copy of the text, which outlives the
        // builder.
        for (uint32_t i = 0; i < count; ++i) known[i] = members[i].key.Text();
    }

private:
    static constexpr size_t Size = 16;
    std::array<std::vector<std::string_view>, Size> m_known;  // by the number of keys
};

/// A text that was cut may end in half a character. The reader refuses such escapes, and with them
/// the whole reply: they become the character that stands for a broken one.
void MendHalfCharacters(char* at, char* end) {
    // An escape needs six characters, and its first digit is D in either case. The second digit
    // tells the halves apart: 8 to B begins a pair, C to F ends one.
    const auto isHalf = [end](const char* escape, std::string_view digits) {
        return end - escape >= 6 && escape[0] == '\\' && escape[1] == 'u' &&
               (escape[2] | 0x20) == 'd' && digits.find(escape[3]) != digits.npos;
    };
    while ((at = static_cast<char*>(std::memchr(at, '\\', static_cast<size_t>(end - at))))) {
        if (end - at < 6) return;
        const bool isFirst = isHalf(at, "89abAB");
        if (isFirst && isHalf(at + 6, "cdefCDEF")) {
            at += 12;
        } else if (isFirst || isHalf(at, "cdefCDEF")) {
            // Four digits replace four, so the text keeps its length and can be mended in place.
            std::memcpy(at + 2, "FFFD", 4);
            at += 6;
        } else {
            at += 2;
        }
    }
}

/// Some servers write what players typed as it is, tabs and all. The reader refuses that, too.
std::string EscapeControls(std::string_view json) {
    std::string escaped;
    bool isInText = false, isEscape = false;
    for (const char c : json) {
        // Here isEscape still speaks of the character before, so \" doesn't end the text.
        if (c == '"' && !isEscape) isInText = !isInText;
        isEscape = c == '\\' && !isEscape;
        if (isInText && static_cast<unsigned char>(c) < 0x20)
            escaped += fmt::format("\\u{:04x}", c);
        else
            escaped += c;
    }
    return escaped;
}

}  // namespace

/// Takes what the reader finds. Values wait on a stack until their list or object ends.
struct JsonDocument::Builder {
    explicit Builder(std::vector<std::unique_ptr<char[]>>& memory) : memory(memory) {
        open.reserve(256);
    }

    // Belongs to the document, so that the blocks stay when the builder goes.
    std::vector<std::unique_ptr<char[]>>& memory;
    char* free = nullptr;  // in the last block
    size_t left = 0;
    // The contents of all lists and objects that haven't ended yet, innermost last. In objects
    // keys and values alternate.
    std::vector<JsonValue> open;
    KnownKeys known;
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
        // With 18 characters, sign included, the sum stays below 10^18 and can't overflow 64 bits.
        // A longer number, or one with a point or an exponent, stops the loop early and goes to
        // ReadOtherNumber.
        constexpr size_t SurelyFits = 18;
        const char* const end = text + std::min<size_t>(size, SurelyFits);
        const bool negative = *text == '-';
        int64_t integer = 0;
        const char* at = text + negative;
        while (at < end && *at >= '0' && *at <= '9') integer = integer * 10 + (*at++ - '0');
        if (at == text + size) {
            Push(JsonValue::Kind::Integer).integer = negative ? -integer : integer;
        } else {
            ReadOtherNumber({text, size});
        }
        return true;
    }
    void ReadOtherNumber(std::string_view text) {
        const char* end = text.data() + text.size();
        // The point alone makes a number real. Without one, whatever isn't a plain integer of 64
        // bits is stored as 0, such as 1e5, where from_chars stops at the e.
        if (text.find('.') == text.npos) {
            JsonValue& value = Push(JsonValue::Kind::Integer);
            const auto [stop, error] = std::from_chars(text.data(), end, value.integer);
            if (stop != end || error != std::errc{}) value.integer = 0;
        } else {
            JsonValue& value = Push(JsonValue::Kind::Real);
            value.real = 0;
            fast_float::from_chars(text.data(), end, value.real);  // infinite when it is too large
        }
    }
    // Numbers come as text.
    bool Int(int) { return false; }
    bool Uint(unsigned) { return false; }
    bool Int64(int64_t) { return false; }
    bool Uint64(uint64_t) { return false; }
    bool Double(double) { return false; }

    // Answering false makes the reader stop with an error, so text that is nested too deeply gives
    // no document. This also bounds how deep JsonWriter::Value calls itself for a parsed value.
    bool StartArray() { return ++depth <= DeepestNesting; }
    bool StartObject() { return ++depth <= DeepestNesting; }

    // Cuts pieces off the last block. When the rest is too small it is given up for a new block,
    // which is larger than 64 KiB if one piece needs that. A count of 0 takes nothing and may
    // return null.
    template <class T>
    T* Allocate(size_t count) {
        constexpr size_t BlockSize = 64 << 10;
        const size_t size = count * sizeof(T);
        if (size > left) {
            left = std::max(size, BlockSize);
            free = memory.emplace_back(new char[left]).get();
        }
        left -= size;
        return reinterpret_cast<T*>(std::exchange(free, free + size));
    }

    // Inner lists have already shrunk to one value each, so the last `count` values are this
    // list's items. The list then takes their place: for [1,[2,3]] the stack goes from 1 2 3 to 1
    // and a list, then to a single list.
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
        // Two entries for each member: member 1 is made of from[2] and from[3].
        const JsonValue* from = open.data() + open.size() - 2 * size_t(count);
        for (uint32_t i = 0; i < count; ++i) members[i] = {from[2 * i], from[2 * i + 1]};
        uint32_t kept = count;
        // Only key lists without a repetition are remembered, so a match proves that there is
        // nothing to merge.
        if (!known.Match(members, count)) {
            kept = MergeRepeated(members, count);
            if (kept == count) known.Remember(members, count);
        }
        open.resize(open.size() - 2 * size_t(count));
        Push(JsonValue::Kind::Object, kept).members = members;
        return true;
    }

    // The last value of a repeated key wins but stands where the key came first:
    // {"a":1,"b":2,"a":3} becomes a 3, b 2. Members can move within the array because `kept` never
    // gets ahead of `i`.
    static uint32_t MergeRepeated(JsonMember* members, uint32_t count) {
        uint32_t kept = 0;
        SeenKeys seen;
        for (uint32_t i = 0; i < count; ++i) {
            if (JsonMember* earlier = seen.Find(members[i].key.Text(), members, kept)) {
                earlier->value = members[i].value;
            } else {
                members[kept++] = members[i];
            }
        }
        return kept;
    }
};

std::shared_ptr<JsonDocument> JsonDocument::Parse(std::string_view text) {
    constexpr std::string_view ByteOrderMark = "\xEF\xBB\xBF";
    if (text.starts_with(ByteOrderMark)) text.remove_prefix(ByteOrderMark.size());
    // The mended string may go after this call, since ParseStrictly works on a copy of its own.
    if (!IsUtf8(text)) return Parse(MendUtf8(std::string(text)));
    if (auto document = ParseStrictly(text)) return document;
    const std::string escaped = EscapeControls(text);
    // Each escape turns one character into six. An equal length means that nothing was escaped,
    // and a second attempt would fail like the first.
    return escaped.size() > text.size() ? ParseStrictly(escaped) : nullptr;
}

std::shared_ptr<JsonDocument> JsonDocument::ParseStrictly(std::string_view text) {
    constexpr unsigned flags = rapidjson::kParseInsituFlag | rapidjson::kParseNumbersAsStringsFlag;
    constexpr size_t ReadAhead = 16;  // how far the reader may look past the end
    auto document = std::make_shared<JsonDocument>();
    // The reader writes decoded texts over its input, so it needs a copy that it may change and
    // that lives on with the document.
    char* copy = document->m_memory.emplace_back(new char[text.size() + ReadAhead]).get();
    char* end = std::copy(text.begin(), text.end(), copy);
    std::memset(end, 0, ReadAhead);
    MendHalfCharacters(copy, end);

    rapidjson::InsituStringStream stream(copy);
    Builder builder(document->m_memory);
    if (rapidjson::Reader().Parse<flags>(stream, builder).IsError()) return nullptr;
    if (stream.Tell() < text.size()) return nullptr;  // the reader stops at a zero byte
    // Every list and object has taken its contents off the stack, so after a successful parse the
    // root alone is left. Empty input doesn't get here, as the reader calls it an error.
    document->m_root = builder.open.back();
    return document;
}

// The buffer is longer than what was written; m_size marks the real end. Doubling keeps many small
// additions cheap, and the other size makes sure that `count` more characters fit, also when the
// buffer is still empty.
void JsonWriter::Grow(size_t count) {
    m_text.resize(std::max(m_text.size() * 2, m_size + count + 100));
}

void JsonWriter::Add(std::string_view text) {
    std::memcpy(Add(text.size()), text.data(), text.size());
}

std::string JsonWriter::Take() {
    m_text.resize(std::exchange(m_size, 0));
    return std::exchange(m_text, {});
}

JsonWriter& JsonWriter::Open(char bracket) {
    Separate();
    *Add(1) = bracket;
    // The first item inside takes no comma.
    m_follows = false;
    return *this;
}

// A bracket that closes needs no comma before it, but what comes after it does.
JsonWriter& JsonWriter::Close(char bracket) {
    *Add(1) = bracket;
    m_follows = true;
    return *this;
}

// Runs before a key or value is written. In [1,2] the 1 finds m_follows false and sets it, so the
// 2 gets its comma.
void JsonWriter::Separate() {
    if (m_follows) *Add(1) = ',';
    m_follows = true;
}

namespace {

/// The first character that a text can't hold as it is.
const char* FindSpecial(const char* at, const char* end) {
    constexpr uint64_t Ones = 0x0101010101010101, Tops = 0x8080808080808080;
    const auto anyBelow = [](uint64_t bytes, uint64_t limit) {
        // A byte below the limit borrows and gets its top bit set: 0x1F - 0x20 gives 0xFF, while
        // 0x41 - 0x20 gives 0x21. Bytes from 0x80 up, as in UTF-8, are masked out. A borrow may
        // also mark the next byte, but only beside a real hit, so the yes or no stays right.
        return (bytes - Ones * limit) & ~bytes & Tops;
    };
    for (; end - at >= 8; at += 8) {  // eight at a time
        uint64_t bytes;
        std::memcpy(&bytes, at, sizeof bytes);
        // The exclusive or turns the sought character into 0, the one value below 1.
        if (anyBelow(bytes, 0x20) | anyBelow(bytes ^ Ones * '"', 1) |
            anyBelow(bytes ^ Ones * '\\', 1)) {
            break;
        }
    }
    // Finds the exact place within the eight, and also checks the rest that is shorter than eight.
    // Without a hit it returns the end.
    return std::find_if(at, end, [](char c) {
        return static_cast<unsigned char>(c) < 0x20 || c == '"' || c == '\\';
    });
}

std::string Escape(char character) {
    // Both strings have the same order: a line break is at place 2 in the first, and place 2 of
    // the second is n.
    constexpr std::string_view Known = "\b\f\n\r\t\"\\", Letters = "bfnrt\"\\";
    const size_t place = Known.find(character);
    return place == Known.npos ? fmt::format("\\u{:04x}", character)
                               : std::string{'\\', Letters[place]};
}

}  // namespace

void JsonWriter::Quote(std::string_view text) {
    *Add(1) = '"';
    const char *at = text.data(), *const end = at + text.size();
    // Stretches without special characters are copied in one go: a"b is added as a, then \", then
    // b.
    for (const char* next = FindSpecial(at, end); next != end; next = FindSpecial(at, end)) {
        Add({at, next});
        Add(Escape(*next));
        at = next + 1;
    }
    Add({at, end});
    *Add(1) = '"';
}

JsonWriter& JsonWriter::Key(std::string_view key) {
    Separate();
    Quote(key);
    *Add(1) = ':';
    // The value behind the colon belongs to this key and takes no comma.
    m_follows = false;
    return *this;
}

JsonWriter& JsonWriter::Value(std::string_view text) {
    Separate();
    Quote(text);
    return *this;
}

JsonWriter& JsonWriter::Value(int64_t value) {
    // The longest value, the lowest of 64 bits, has 20 characters with its sign.
    char digits[24];
    return Raw({digits, std::to_chars(digits, digits + sizeof digits, value).ptr});
}

/// The shortest text that reads back as the same number. It always has a point: without one it
/// would be read as an integer.
template <class Real>
JsonWriter& JsonWriter::WriteReal(Real value) {
    // JSON has no way to write infinity or NaN.
    if (!std::isfinite(value)) return Null();
    char digits[40];
    const char* end = std::to_chars(digits, digits + sizeof digits, value).ptr;
    const std::string_view text(digits, end);
    if (text.find('.') != text.npos) return Raw(text);
    // The point goes before the exponent: 5 becomes 5.0, and 1e+20 becomes 1.0e+20.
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

// The text goes in as it stands, so it must be one complete JSON value. Only the comma before it
// is taken care of.
JsonWriter& JsonWriter::Raw(std::string_view json) {
    Separate();
    Add(json);
    return *this;
}

}  // namespace engine
