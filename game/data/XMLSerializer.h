#pragma once

#include <string>

#include "game/Game.h"
#include "game/data/RecordFields.h"
#include "game/data/XMLInStream.h"
#include "game/data/XMLOutStream.h"

namespace game {

/// Turns a record into XML by its FIELDS, one element each, and back.
class XMLSerializer {
public:
    template <class T>
    static std::string Serialize(const T& message) {
        return WriteFields(RecordFields<T>(), &message);
    }
    /// Elements that the text lacks keep what the record starts with. Throws for a broken text, and
    /// for values of another kind.
    template <class T>
    static T Deserialize(const std::string& message) {
        T record{};
        ReadFields(message, RecordFields<T>(), &record);
        return record;
    }

private:
    static std::string WriteFields(const FieldTable& fields, const void* record);
    static void ReadFields(const std::string& message, const FieldTable& fields, void* record);
};

}  // namespace game
