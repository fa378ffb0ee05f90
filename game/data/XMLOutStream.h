#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "game/Game.h"
#include "game/data/XMLNode.h"

namespace game {

/// Writes a small XML document, call by call:
///
///     XMLOutStream stream;
///     stream.Start("player").Attribute("id", 3).Content("name", name).Content("place",
///     place).End(); const std::string text = stream.Serialize();
///
/// Takes the same values as JSONOutStream. XMLSerializer writes whole records.
class XMLOutStream {
public:
    XMLOutStream& Prolog(const std::string& encoding);

    XMLOutStream& Start(const std::string& tag);
    XMLOutStream& End();

    /// As the text of the open element; a vector or colour as [1,2].
    template <class T>
    XMLOutStream& Content(const T& value) {
        return Write(TypeOf<T>(), &value);
    }
    XMLOutStream& Content(const char* text) { return Content(std::string(text)); }
    /// In an element of its own; a vector or colour as its attributes.
    template <class T>
    XMLOutStream& Content(const std::string& tag, const T& value) {
        return Write(tag, TypeOf<T>(), &value);
    }
    XMLOutStream& Content(const std::string& tag, const char* text) {
        return Content(tag, std::string(text));
    }
    /// Of the open element.
    template <class T>
    XMLOutStream& Attribute(std::string_view name, const T& value) {
        Open().SetAttribute(name, TextOf(TypeOf<T>(), &value));
        return *this;
    }
    XMLOutStream& Attribute(std::string_view name, const char* text) {
        return Attribute(name, std::string(text));
    }

    /// The open element: the whole document once all others are closed.
    std::string Serialize(bool newlines = false) const;

    // The same for a value whose type is known at run time.

    XMLOutStream& Write(const ValueType& type, const void* value);
    XMLOutStream& Write(const std::string& tag, const ValueType& type, const void* value);

private:
    XMLNode& Open();
    static std::string TextOf(const ValueType& type, const void* value);

    std::shared_ptr<XMLNode> m_root;
    XMLNode* current = nullptr;
    std::string prolog;
};

}  // namespace game
