#pragma once

#include "engine/core/Fields.h"
#include "game/data/JSONElement.h"

namespace game {

/// Reads a record over what it holds, for servers that send only what has changed: what the JSON
/// lacks stays as it was, also in records inside records. Lists are replaced whole. Everything that
/// has FIELDS is read, unlike with UtilJSON.
class JSONMerge {
public:
    template <HasFields T>
    static void Read(T& record, const JSONElement& element) {
        Read(FieldsOf<T>(), &record, element);
    }

private:
    static void Read(const FieldTable& fields, void* record, const JSONElement& element);
    static void ReadValue(const Field& field, void* value, const JSONElement& element);
};

}  // namespace game
