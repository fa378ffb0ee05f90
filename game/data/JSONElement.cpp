#include "game/data/JSONElement.h"

#include <algorithm>

#include "engine/data/Json.h"
#include "game/app/Debug.h"
#include "game/data/JSONConvert.h"
#include "game/data/NumberText.h"

namespace game {

namespace {

using Kind = JsonValue::Kind;

void RemoveNulls(JsonValue& object) {
    JsonMember* end =
        std::remove_if(object.members, object.members + object.size,
                       [](const JsonMember& m) { return m.value.kind == Kind::Null; });
    object.size = static_cast<uint32_t>(end - object.members);
}

/// A coordinate may come as any plain value, but a text must be a number.
float Coordinate(const JsonValue& value) {
    if (value.kind == Kind::Bool) return value.integer ? 1 : 0;
    const bool readable = value.kind == Kind::Text
                              ? NumberText::ReadReal(value.Text()).has_value()
                              : value.kind != Kind::List && value.kind != Kind::Object;
    if (!readable) throw std::runtime_error("a JSON coordinate is no number");
    return JSONConvert::ToFloat(value);
}

Vec3 ReadVector3(const JSONElement& list, float offset) {
    if (!list.isList()) throw std::runtime_error("a JSON list of coordinates was expected");
    return Vec3(Coordinate(list.getValue(0)), Coordinate(list.getValue(1)),
                Coordinate(list.getValue(2))) *
           offset;
}

void DumpValue(const JsonValue& value, std::string_view start) {
    if (value.kind == Kind::List) {
        for (uint32_t i = 0; i < value.size; ++i) DumpValue(value.items[i], "");
    } else if (value.kind == Kind::Object) {
        for (uint32_t i = 0; i < value.size; ++i) {
            const JsonMember& member = value.members[i];
            DumpValue(member.value, fmt::format(" {}=>", member.key.Text()));
        }
    } else {
        Debug::Log("{}{}", start, JSONConvert::ToString(value));
    }
}

}  // namespace

JSONKeyNotFoundException::JSONKeyNotFoundException(std::string_view key)
    : std::out_of_range(
          fmt::format("The given key was not present in the dictionary. KeyName = {}", key)) {}

JSONElement::JSONElement(std::string_view strJson) {
    auto document = JsonDocument::Parse(strJson);
    if (document && document->Root().kind == Kind::Object) setJson(std::move(document));
}

JSONElement::JSONElement(std::shared_ptr<JsonDocument> document, JsonValue& value)
    : m_document(std::move(document)), m_value(&value) {
    if (value.kind == Kind::Object) RemoveNulls(value);
}

void JSONElement::setJson(std::shared_ptr<JsonDocument> document) {
    if (!document) return;
    JsonValue& root = document->Root();
    if (root.kind == Kind::List || root.kind == Kind::Object) {
        *this = JSONElement(std::move(document), root);
    }
}

bool JSONElement::isList() const {
    return m_value && m_value->kind == Kind::List;
}

bool JSONElement::isObject() const {
    return m_value && m_value->kind == Kind::Object;
}

int JSONElement::getCount() const {
    if (!m_value) throw std::runtime_error("an empty JSON element has no items");
    return static_cast<int>(m_value->size);
}

std::vector<std::string> JSONElement::getKeys() const {
    std::vector<std::string> keys;
    keys.reserve(static_cast<size_t>(getCount()));
    for (uint32_t i = 0; i < m_value->size; ++i) {
        if (isObject())
            keys.emplace_back(m_value->members[i].key.Text());
        else if (m_value->items[i].kind != Kind::Null)
            keys.push_back(std::to_string(i));
    }
    return keys;
}

JsonValue* JSONElement::Find(std::string_view key) const {
    if (!m_value) throw std::runtime_error("an empty JSON element has no members");
    if (isObject()) return m_value->Find(key, m_next);
    const auto place = NumberText::ReadInteger<uint32_t>(key);
    if (!place || *place >= m_value->size) return nullptr;
    JsonValue& item = m_value->items[*place];
    return item.kind == Kind::Null ? nullptr : &item;
}

JsonValue& JSONElement::At(std::string_view key) const {
    if (JsonValue* value = Find(key)) return *value;
    throw JSONKeyNotFoundException(key);
}

JsonValue& JSONElement::At(int index) const {
    if (!isList() || index < 0 || index >= getCount()) {
        throw std::runtime_error(fmt::format("no JSON list with an item {}", index));
    }
    return m_value->items[index];
}

JSONElement JSONElement::Child(JsonValue* value) const {
    if (!value || (value->kind != Kind::List && value->kind != Kind::Object)) return {};
    return {m_document, *value};
}

bool JSONElement::ContainsKey(std::string_view key) const {
    return Find(key) != nullptr;
}

JSONElement JSONElement::get(std::string_view key) const {
    return Child(&At(key));
}

JSONElement JSONElement::getElement(std::string_view key) const {
    return m_value ? Child(Find(key)) : JSONElement();
}

JSONElement JSONElement::get(int index) const {
    if (!isList()) return Child(Find(std::to_string(index)));
    return index >= getCount() ? JSONElement() : Child(&At(index));
}

const JsonValue& JSONElement::getValue(std::string_view key) const {
    return At(key);
}

std::string JSONElement::getValueString(std::string_view key) const {
    return JSONConvert::ToString(At(key));
}

int JSONElement::getValueInt(std::string_view key) const {
    return JSONConvert::ToInt(At(key));
}

uint32_t JSONElement::getValueUInt(std::string_view key) const {
    return JSONConvert::ToUInt(At(key));
}

int64_t JSONElement::getValueLong(std::string_view key) const {
    return JSONConvert::ToLong(At(key));
}

uint64_t JSONElement::getValueULong(std::string_view key) const {
    return JSONConvert::ToULong(At(key));
}

float JSONElement::getValueFloat(std::string_view key) const {
    return JSONConvert::ToFloat(At(key));
}

bool JSONElement::getValueBool(std::string_view key) const {
    const JsonValue* value = m_value ? Find(key) : nullptr;
    return value && JSONConvert::ToBool(*value);
}

Vec2 JSONElement::getValueVector2(const std::vector<std::string>& eachValueKey) const {
    return {getValueFloat(eachValueKey.at(0)), getValueFloat(eachValueKey.at(1))};
}

Vec4 JSONElement::getValueVector4(const std::vector<std::string>& eachValueKey) const {
    return {getValueFloat(eachValueKey.at(0)), getValueFloat(eachValueKey.at(1)),
            getValueFloat(eachValueKey.at(2)), getValueFloat(eachValueKey.at(3))};
}

Vec3 JSONElement::getValueVector3(std::string_view key, float offset) const {
    return ReadVector3(get(key), offset);
}

const JsonValue& JSONElement::getValue(int index) const {
    return At(index);
}

std::string JSONElement::getValueString(int index) const {
    return JSONConvert::ToString(At(index));
}

int JSONElement::getValueInt(int index) const {
    return JSONConvert::ToInt(At(index));
}

int64_t JSONElement::getValueLong(int index) const {
    return JSONConvert::ToLong(At(index));
}

float JSONElement::getValueFloat(int index) const {
    return JSONConvert::ToFloat(At(index));
}

bool JSONElement::getValueBool(int index) const {
    const bool inside = isList() && index >= 0 && index < getCount();
    return inside && JSONConvert::ToBool(At(index));
}

Vec3 JSONElement::getValueVector3(int index, float offset) const {
    return ReadVector3(get(index), offset);
}

std::string JSONElement::ToString() const {
    return m_value ? JsonWriter().Value(*m_value).Take() : "null";
}

void JSONElement::dump() const {
    if (m_value) DumpValue(*m_value, "");
}

JSONElement::Iterator JSONElement::end() const {
    return {*this, isList() ? getCount() : 0};
}

}  // namespace game
