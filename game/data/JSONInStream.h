#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"
#include "game/data/JSONNode.h"

namespace game {

/// Reads what JSONOutStream writes, call by call:
///
///     JSONInStream stream(text);
///     stream.Content("name", name).Start("leader").Content("id", id).End();
///     stream.List("ids", [&](int, JSONInStream& item) { item.Content(ids.emplace_back()); });
///
/// Reads texts, ints, floats, bools and, from lists of numbers, vectors, rotations, colours and
/// rectangles. A missing value or one of another kind throws std::runtime_error. Only texts don't:
/// they come out empty, and after one of another kind the stream that returns stands nowhere.
class JSONInStream {
public:
    using Callback = std::function<void(int index, JSONInStream& item)>;

    /// Stands nowhere when the text is no object.
    explicit JSONInStream(std::string input);
    explicit JSONInStream(std::shared_ptr<JSONNode> node);
    /// False for a stream that stands nowhere: all reads from it throw.
    explicit operator bool() const { return m_path.back() != nullptr; }

    bool Has(std::string_view tag) const;
    int Count() const { return Node().GetFieldCount(); }

    template <class T>
    JSONInStream& Content(std::string_view tag, T& value) {
        return Read(tag, TypeOf<T>(), &value);
    }
    template <class T>
    JSONInStream& Content(int idx, T& value) {
        return Read(idx, TypeOf<T>(), &value);
    }
    template <class T>
    JSONInStream& Content(T& value) {
        return Content(0, value);
    }
    /// Leaves the value as it is when there is no such member.
    template <class T>
    JSONInStream& ContentOptional(std::string_view tag, T& value) {
        T read = value;
        if (!Has(tag)) return *this;
        JSONInStream& next = Read(tag, TypeOf<T>(), &read);
        if (next) value = read;
        return next;
    }

    /// Calls back for each item. For an object the item's stream stands inside it; anything else is
    /// read with Content(value).
    JSONInStream& List(std::string_view tag, const Callback& callback) {
        return Walk(Node().GetField(tag), callback);
    }
    JSONInStream& List(int idx, const Callback& callback) {
        return Walk(Node().GetField(idx), callback);
    }

    /// Into the object of that name, and out again.
    JSONInStream& Start(std::string_view tag) { return Enter(Node().GetField(tag)); }
    JSONInStream& Start(int idx) { return Enter(Node().GetField(idx)); }
    JSONInStream& End();

    // The same reads for a value whose type is known at run time.

    static bool Reads(const ValueType& type);
    JSONInStream& Read(std::string_view tag, const ValueType& type, void* value);
    JSONInStream& Read(int idx, const ValueType& type, void* value);
    JSONInStream& Read(const ValueType& type, void* value) { return Read(0, type, value); }

private:
    const JSONNode& Node() const;
    JSONInStream& Walk(const JSONFieldValue& field, const Callback& callback);
    JSONInStream& Enter(const JSONFieldValue& field);
    JSONInStream& Read(std::string_view place, const JSONFieldValue& field, const ValueType& type,
                       void* value);
    static void ReadCompound(const JSONFieldValue& field, const ValueType& type, void* value);

    std::vector<std::shared_ptr<JSONNode>> m_path;  // from where the stream began
};

}  // namespace game
