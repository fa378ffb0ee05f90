/*
 * Keeps JSON values as a tree and turns it into compact text. A node asks each field's value for
 * its text, and object and list values ask their own contents in turn, so a whole subtree is
 * written by recursion.
 */
#include "game/data/JSONNode.h"

#include "engine/data/Json.h"
#include "game/data/NumberText.h"

namespace game {

namespace {

std::string Quote(std::string_view text) {
    return engine::JsonWriter().Value(text).Take();
}

/// A value that a parser couldn't read is absent.
std::string TextOf(const JSONFieldValue& value) {
    return value ? value->Serialize() : "null";
}

}  // namespace

std::string JSONStringFieldValue::Serialize() const {
    return Quote(value);
}

std::string JSONNumberFieldValue::Serialize() const {
    return NumberText::Write(value);
}

std::string JSONObjectFieldValue::Serialize() const {
    return value->Serialize();
}

std::string JSONListFieldValue::Serialize() const {
    std::string text = "[";
    for (const JSONFieldValue& item : value) {
        // Longer than the bracket alone means that an item came before: 3 and 5 give [3,5].
        if (text.size() > 1) text += ',';
        text += TextOf(item);
    }
    return text + "]";
}

// Appends without looking for the name, so duplicates are kept and all of them serialized.
void JSONNode::AddField(std::string fieldName, JSONFieldValue val) {
    fields_.push_back({std::move(fieldName), std::move(val)});
}

JSONFieldValue JSONNode::GetField(std::string_view name) const {
    for (const JSONField& field : fields_) {
        if (field.name == name) return field.value;
    }
    return nullptr;
}

// Names are dropped and the order is kept. The values are shared with this node, not copied.
std::shared_ptr<JSONListFieldValue> JSONNode::GetListFieldValue() const {
    auto list = std::make_shared<JSONListFieldValue>();
    for (const JSONField& field : fields_) list->value.push_back(field.value);
    return list;
}

std::string JSONNode::Serialize() const {
    if (fields_.size() == 1 && fields_[0].name.empty()) return TextOf(fields_[0].value);
    std::string text = "{";
    for (const JSONField& field : fields_) {
        if (text.size() > 1) text += ',';
        text += Quote(field.name) + ":" + TextOf(field.value);
    }
    return text + "}";
}

}  // namespace game
