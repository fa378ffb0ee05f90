#pragma once

#include <string>

#include "game/Game.h"
#include "game/data/JSONInStream.h"
#include "game/data/JSONOutStream.h"

namespace game {

/// Turns a record into compact JSON by its FIELDS, and back. Enumerations are written by name.
/// A record may do it itself, with `void ToJSON(JSONOutStream&) const` and
/// `static Record FromJSON(JSONInStream&)`.
class JSONSerializer {
public:
    template <class T>
    static std::string Serialize(const T& message) {
        JSONOutStream stream;
        if constexpr (requires { message.ToJSON(stream); }) {
            message.ToJSON(stream);
        } else {
            WriteFields(stream, TableOf<T>(), &message);
        }
        return stream.Serialize();
    }

    /// Members that the text lacks keep what the record starts with. Throws for a text that is no
    /// object, and for values of another kind.
    template <class T>
    static T Deserialize(const std::string& message) {
        JSONInStream stream(message);
        if constexpr (requires { T::FromJSON(stream); }) {
            return T::FromJSON(stream);
        } else {
            T record{};
            ReadFields(stream, TableOf<T>(), &record);
            return record;
        }
    }

private:
    template <class T>
    static const FieldTable& TableOf() {
        static_assert(HasFields<T>, "this record needs a FIELDS line");
        return FieldsOf<T>();
    }
    static void WriteFields(JSONOutStream& stream, const FieldTable& fields, const void* record);
    static void ReadFields(JSONInStream& stream, const FieldTable& fields, void* record);
};

}  // namespace game
