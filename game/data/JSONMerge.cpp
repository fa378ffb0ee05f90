/*
 * Lays a JSON object over a record by walking the record's field table. Read visits the fields and
 * ReadValue picks the conversion by type, going back into Read for nested records and for the
 * items of record lists. Simple values, and lists of texts or ints, go to UtilJSON with the
 * field's name and the enclosing element.
 */
#include "game/data/JSONMerge.h"

#include "game/data/UtilJSON.h"

namespace game {

void JSONMerge::Read(const FieldTable& fields, void* record, const JSONElement& element) {
    if (!element || !element.isObject()) return;  // servers write {} as []
    for (const Field& field : fields.fields) ReadValue(field, field.In(record), element);
}

void JSONMerge::ReadValue(const Field& field, void* value, const JSONElement& element) {
    const ValueType& type = *field.type;
    if (type.kind == Kind::Record) {
        return Read(type.fields(), value, element.getElement(field.name));
    }
    if (type.kind == Kind::List && type.item->kind == Kind::Record) {
        const JSONElement list = element.getElement(field.name);
        if (!list || !list.isList()) return;
        // Emptied first, so that items are made anew: Read keeps what the JSON lacks, and a kept
        // item would pass its old values on to the new one at the same index.
        type.resize(value, 0);
        type.resize(value, static_cast<size_t>(list.getCount()));
        for (int i = 0; i < list.getCount(); ++i) {
            Read(type.item->fields(), type.at(value, static_cast<size_t>(i)), list.get(i));
        }
        return;
    }
    if (type.kind == Kind::Int) UtilJSON::GetInt(*static_cast<int*>(value), field.name, element);
    if (type.kind == Kind::Int64) {
        UtilJSON::GetLong(*static_cast<int64_t*>(value), field.name, element);
    }
    if (type.kind == Kind::Bool) UtilJSON::GetBool(*static_cast<bool*>(value), field.name, element);
    if (type.kind == Kind::Float) {
        UtilJSON::GetFloat(*static_cast<float*>(value), field.name, element);
    }
    if (type.kind == Kind::Text) {
        UtilJSON::GetString(*static_cast<std::string*>(value), field.name, element);
    }
    // Told by the identity of the type object and not by kind, which needs TypeOf to return the
    // same object on each call.
    if (&type == &TypeOf<PlayerName>()) {
        UtilJSON::GetString(*static_cast<PlayerName*>(value), field.name, element);
    }
    if (type.kind == Kind::List && type.item->kind == Kind::Text) {
        UtilJSON::GetStringArray(*static_cast<std::vector<std::string>*>(value), field.name,
                                 element);
    }
    if (type.kind == Kind::List && type.item->kind == Kind::Int) {
        UtilJSON::GetIntArray(*static_cast<std::vector<int>*>(value), field.name, element);
    }
}

}  // namespace game
