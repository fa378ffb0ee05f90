#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"
#include "game/data/JSONNode.h"

namespace game {

/// Writes a small JSON document, call by call:
///
///     JSONOutStream stream;
///     stream.Content("name", name).List("ids").Content(3).Content(5).End();
///     const std::string text = stream.Serialize();
///
/// Takes texts, numbers, bools and, as lists of numbers, vectors, rotations, colours and
/// rectangles. JSONSerializer writes whole records.
class JSONOutStream {
public:
    JSONOutStream();

    template <class T>
    JSONOutStream& Content(std::string tag, const T& value) {
        return Write(std::move(tag), TypeOf<T>(), &value);
    }
    JSONOutStream& Content(std::string tag, const char* text) {
        return Content(std::move(tag), std::string(text));
    }
    template <class T>
    JSONOutStream& Content(int idx, const T& value) {
        return Content(std::to_string(idx), value);
    }
    template <class T>
    JSONOutStream& Content(const T& value) {
        return Content(std::string(), value);
    }

    // Until the matching End, what is written belongs to the list or the object.

    JSONOutStream& List(std::string tag = {});
    JSONOutStream& Start(std::string tag = {});
    JSONOutStream& Start(int idx) { return Start(std::to_string(idx)); }
    JSONOutStream& End();

    /// What stands open now: the whole document once all is closed.
    std::string Serialize() const { return m_open.back().node->Serialize(); }

    /// A value whose type is known at run time: one that JSONInStream::Reads.
    JSONOutStream& Write(std::string tag, const ValueType& type, const void* value);

private:
    struct Open {
        std::shared_ptr<JSONNode> node;
        bool isList = false;
        std::string listName;
    };

    std::vector<Open> m_open;
};

}  // namespace game
