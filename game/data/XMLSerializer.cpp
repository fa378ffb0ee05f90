/*
 * Turns records into XML and back through RecordWalk, which takes its XML stream types and its way
 * of handling lists from XMLFormat. The record comes as a void pointer, so the table must be that
 * of its real type.
 */
#include "game/data/XMLSerializer.h"

#include "game/data/RecordWalk.h"

namespace game {

namespace {

struct XMLFormat {
    using In = XMLInStream;
    using Out = XMLOutStream;

    static void OpenList(Out& stream, const std::string& name) { stream.Start(name); }

    template <class Read>
    static void EachItem(In& stream, const std::string& name, const ValueType&, Read read) {
        // Items are read from "item" elements inside the element of the list; End leaves that
        // element, so that the next field is looked up beside it.
        stream.Start(name).List("item", read).End();
    }
};

}  // namespace

std::string XMLSerializer::WriteFields(const FieldTable& fields, const void* record) {
    XMLOutStream stream;
    stream.Start("object");
    RecordWalk<XMLFormat>::Write(stream, fields, record);
    return stream.End().Serialize();
}

void XMLSerializer::ReadFields(const std::string& message, const FieldTable& fields, void* record) {
    XMLInStream stream(message);
    // Nothing here opens "object" as WriteFields does: the walk starts where the new stream
    // stands.
    RecordWalk<XMLFormat>::Read(stream, fields, record);
}

}  // namespace game
