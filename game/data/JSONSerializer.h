#pragma once

#include <string>

#include "game/Game.h"
#include "game/data/JSONInStream.h"
#include "game/data/JSONOutStream.h"
#include "game/data/RecordFields.h"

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
            WriteFields(stream, RecordFields<T>(), &message);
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
            ReadFields(stream, RecordFields<T>(), &record);
            return record;
        }
    }

private:
    static void WriteFields(JSONOutStream& stream, const FieldTable& fields, const void* record);
    static void ReadFields(JSONInStream& stream, const FieldTable& fields, void* record);
};

}  // namespace game
