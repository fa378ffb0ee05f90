/*
 * Walks a record's field table and moves each value between memory and a stream, with a branch for
 * each kind it handles. Values that In::Reads accepts go to the stream directly; enumerations pass
 * as member names, lists item by item, pointers as what they point to, and records by walking
 * their own tables. Write and Read test the kinds in the same order and must agree on the form of
 * each. ReadItem does the work of Read for list items, which are reached without a name.
 */
#pragma once

#include <stdexcept>
#include <string>

#include "game/Game.h"

namespace game {

/// Writes a record's FIELDS to a stream and reads them back. The Format says how its streams hold
/// lists: see JSONSerializer.cpp and XMLSerializer.cpp.
template <class Format>
class RecordWalk {
public:
    using In = typename Format::In;
    using Out = typename Format::Out;

    static void Write(Out& stream, const FieldTable& fields, const void* record) {
        for (const Field& field : fields.fields) {
            Write(stream, field.name, *field.type, field.In(record));
        }
    }

    /// Fields that the stream doesn't have stay as they are.
    static void Read(In& stream, const FieldTable& fields, void* record) {
        for (const Field& field : fields.fields) {
            if (stream.Has(field.name)) {
                Read(stream, field.name, *field.type, field.In(record));
            }
        }
    }

private:
    static void Write(Out& stream, const std::string& name, const ValueType& type,
                      const void* value) {
        void* const place = const_cast<void*>(value);  // the tables know no constant lists
        // The reader's own test also decides what is written directly, so both directions agree on
        // which types need no branch below.
        if (In::Reads(type)) {
            stream.Write(name, type, value);
        } else if (type.kind == Kind::Enum) {
            stream.Content(name, WriteValue(type, value));
        } else if (&type == &TypeOf<std::vector<bool>>()) {
            // A vector<bool> packs its flags and can't give the address of one, so type.at is no
            // use and the list is walked as itself.
            Format::OpenList(stream, name);
            for (const bool item : *static_cast<const std::vector<bool>*>(value)) {
                stream.Content(Item, item);
            }
            stream.End();
        } else if (type.kind == Kind::List) {
            Format::OpenList(stream, name);
            for (size_t i = 0; i < type.count(value); ++i) {
                Write(stream, Item, *type.item, type.at(place, i));
            }
            stream.End();
        } else if (type.kind == Kind::Pointer) {
            // A pointer counts as a list of none or one. An empty one throws, which abandons the
            // whole save.
            if (type.count(value) == 0)
                throw std::runtime_error(name + " is absent: can't save it");
            // The pointer leaves no trace in the stream: its target is written under the field's
            // own name, and Read makes the pointer again.
            Write(stream, name, *type.item, type.at(place, 0));
        } else if (type.kind == Kind::Record) {
            stream.Start(name);
            Write(stream, type.fields(), value);
            stream.End();
        } else {
            // A type without a branch stops the save, rather than storing a record that silently
            // lacks the field.
            throw std::logic_error(name + " has a type that can't be saved");
        }
    }

    static void Read(In& stream, const std::string& name, const ValueType& type, void* value) {
        if (In::Reads(type)) {
            stream.Read(name, type, value);
        } else if (type.kind == Kind::Enum) {
            std::string member;
            stream.Content(name, member);
            ReadMember(type, value, member);
        } else if (&type == &TypeOf<std::vector<bool>>()) {
            auto& list = *static_cast<std::vector<bool>*>(value);
            // Cleared first, so that stored flags replace those the record started with and aren't
            // added to them.
            list.clear();
            Format::EachItem(stream, name, TypeOf<bool>(), [&](In& item) {
                bool flag = false;
                item.Content(flag);
                list.push_back(flag);
            });
        } else if (type.kind == Kind::List) {
            // Emptied first, so that items of the starting record don't mix with the stored ones.
            // From here count, not the list's length, says where the next item goes.
            type.resize(value, 0);
            size_t count = 0;
            Format::EachItem(stream, name, *type.item, [&](In& item) {
                // The list grows by one as each item arrives, since the number isn't known
                // beforehand. When resize makes no room, the second test drops the item instead of
                // writing past the end.
                if (type.count(value) == count) type.resize(value, count + 1);
                if (count < type.count(value)) ReadItem(item, *type.item, type.at(value, count++));
            });
        } else if (type.kind == Kind::Pointer) {
            // The target must exist before type.at can give its address.
            type.resize(value, 1);
            Read(stream, name, *type.item, type.at(value, 0));
        } else if (type.kind == Kind::Record) {
            // Start and End must stay paired, so that the fields after this one are looked up in
            // the outer record again.
            stream.Start(name);
            Read(stream, type.fields(), value);
            stream.End();
        }
    }

    // The stream already stands at the item, so a record is read from it without Start and End.
    static void ReadItem(In& item, const ValueType& type, void* value) {
        if (In::Reads(type)) {
            item.Read(type, value);
        } else if (type.kind == Kind::Enum) {
            std::string member;
            item.Content(member);
            ReadMember(type, value, member);
        } else if (type.kind == Kind::Pointer) {
            type.resize(value, 1);
            ReadItem(item, *type.item, type.at(value, 0));
        } else if (type.kind == Kind::Record) {
            Read(item, type.fields(), value);
        }
    }

    static void ReadMember(const ValueType& type, void* value, const std::string& member) {
        // One unknown name fails the whole record. PlayerPrefsUtils::Read catches the exception
        // and returns none.
        if (!ReadValue(type, value, member)) {
            throw std::runtime_error(fmt::format("{} has no member {}", type.name, member));
        }
    }

    static constexpr const char* Item = "item";
};

}  // namespace game
