#pragma once

#include <string>

#include "game/Game.h"
#include "game/data/XMLInStream.h"
#include "game/data/XMLOutStream.h"

namespace game {

/// Turns a record into XML by its FIELDS, one element each, and back.
class XMLSerializer {
public:
    template <class T>
    static std::string Serialize(const T& message) {
        return WriteFields(TableOf<T>(), &message);
    }
    /// Elements that the text lacks keep what the record starts with. Throws for a broken text, and
    /// for values of another kind.
    template <class T>
    static T Deserialize(const std::string& message) {
        T record{};
        ReadFields(message, TableOf<T>(), &record);
        return record;
    }

private:
    template <class T>
    static const FieldTable& TableOf() {
        static_assert(HasFields<T>, "this record needs a FIELDS line");
        return FieldsOf<T>();
    }
    static std::string WriteFields(const FieldTable& fields, const void* record);
    static void ReadFields(const std::string& message, const FieldTable& fields, void* record);
};

}  // namespace game
