#pragma once

#include <cstdint>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"

namespace engine {
class JsonDocument;
struct JsonValue;
}  // namespace engine

namespace game {

/// What JSONElement throws for a key that isn't there.
class JSONKeyNotFoundException : public std::out_of_range {
public:
    explicit JSONKeyNotFoundException(std::string_view key);
};

/// Read access to a list or an object of a parsed JSON text: replies, boot documents.
///
///     const JSONElement reply(text);
///     m_nCost = reply.getValueInt("cost");
///     for (const JSONElement card : reply.get("cards")) ...
///
/// An element tests false when it wraps nothing: that is what the getters of children answer for a
/// plain value. Copies are cheap and keep the whole text in memory. A null member counts as
/// missing. Typed getters convert: the text "12.7" is the int 12, the number 1 is true. Servers may
/// write {} as [] and {"0": 5} as [5], so a list has its places as keys. To fill a record, use
/// UtilJSON.
class JSONElement {
public:
    JSONElement() = default;
    /// Wraps the text's object. Anything else, or a text that isn't JSON, gives an empty element.
    explicit JSONElement(std::string_view strJson);
    /// Wraps the document's list or object; leaves the element as it is when it holds neither.
    void setJson(std::shared_ptr<JsonDocument> document);

    explicit operator bool() const { return m_value; }
    bool isList() const;
    bool isObject() const;

    // These throw for an empty element, such as a member that the reply lacks: test it first.

    int getCount() const;                      // of items or members
    std::vector<std::string> getKeys() const;  // of a list: "0", "1" …

    bool ContainsKey(std::string_view key) const;
    /// Throws for a missing key; a plain value gives an empty element.
    JSONElement get(std::string_view key) const;
    /// Empty also for a missing key, and when this is empty.
    JSONElement getElement(std::string_view key) const;
    /// Empty past the end. In an object: the member of that number.
    JSONElement get(int index) const;

    // By key. All but getValueBool throw for a missing one.

    const JsonValue& getValue(std::string_view key) const;
    std::string getValueString(std::string_view key) const;
    int getValueInt(std::string_view key) const;  // a number beyond its range gives the largest
    uint32_t getValueUInt(std::string_view key) const;
    int64_t getValueLong(std::string_view key) const;
    uint64_t getValueULong(std::string_view key) const;
    float getValueFloat(std::string_view key) const;
    bool getValueBool(std::string_view key) const;
    Vec2 getValueVector2(const std::vector<std::string>& eachValueKey) const;
    Vec4 getValueVector4(const std::vector<std::string>& eachValueKey) const;
    /// From a list of three numbers, each times `offset`.
    Vec3 getValueVector3(std::string_view key, float offset) const;

    // By place in a list. All but getValueBool throw past the end.

    const JsonValue& getValue(int index) const;
    std::string getValueString(int index) const;
    int getValueInt(int index) const;
    int64_t getValueLong(int index) const;
    float getValueFloat(int index) const;
    bool getValueBool(int index) const;
    Vec3 getValueVector3(int index, float offset) const;

    std::string ToString() const;  // as JSON text without white space
    void dump() const;             // to the debug log

    class Iterator {
    public:
        Iterator(const JSONElement& list, int index) : m_list(list), m_index(index) {}
        JSONElement operator*() const { return m_list.get(m_index); }
        Iterator& operator++() { return ++m_index, *this; }
        bool operator!=(const Iterator& other) const { return m_index != other.m_index; }

    private:
        const JSONElement& m_list;
        int m_index;
    };
    Iterator begin() const { return {*this, 0}; }
    Iterator end() const;

private:
    friend class UtilJSON;

    JSONElement(std::shared_ptr<JsonDocument> document, JsonValue& value);
    JsonValue* Find(std::string_view key) const;
    JsonValue& At(std::string_view key) const;
    JsonValue& At(int index) const;
    JSONElement Child(JsonValue* value) const;

    std::shared_ptr<JsonDocument> m_document;
    JsonValue* m_value = nullptr;  // a list or an object; null in an empty element
    mutable uint32_t m_next = 0;   // members are mostly read in the order of the text
};

}  // namespace game
