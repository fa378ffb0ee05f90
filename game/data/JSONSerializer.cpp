/*
 * Writes and reads whole records as JSON by giving RecordWalk the two JSON streams and the way
 * each handles lists. The record passed in has to be of the type that the field table describes.
 */
#include "game/data/JSONSerializer.h"

#include "game/app/Debug.h"
#include "game/data/RecordWalk.h"

namespace game {

namespace {

struct JSONFormat {
    using In = JSONInStream;
    using Out = JSONOutStream;

    static void OpenList(Out& stream, const std::string& name) { stream.List(name); }

    template <class Read>
    static void EachItem(In& stream, const std::string& name, const ValueType& type, Read read) {
        stream.List(name, [&](int, In& item) {
            Debug::Log("{} *** ", type.name);
            // Marks item types that Reads turns down in the log; read is called for them all the
            // same.
            if (!In::Reads(type)) Debug::Log("{} +++ ", type.name);
            read(item);
        });
    }
};

}  // namespace

void JSONSerializer::WriteFields(JSONOutStream& stream, const FieldTable& fields,
                                 const void* record) {
    RecordWalk<JSONFormat>::Write(stream, fields, record);
}

void JSONSerializer::ReadFields(JSONInStream& stream, const FieldTable& fields, void* record) {
    RecordWalk<JSONFormat>::Read(stream, fields, record);
}

}  // namespace game
