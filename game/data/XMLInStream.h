#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"
#include "game/data/XMLNode.h"

namespace game {

/// Reads what XMLOutStream writes, call by call:
///
///     XMLInStream stream(text);
///     stream.Attribute("id", id).Content("name", name).Content("place", place);
///
/// A text of another kind than asked throws std::invalid_argument. Where there is no such element,
/// the stream that returns stands nowhere: test with Has before Start.
class XMLInStream {
public:
    /// Stands nowhere when the text is broken.
    explicit XMLInStream(std::string input);
    explicit XMLInStream(std::shared_ptr<XMLNode> node);
    /// False for a stream that stands nowhere: all reads from it throw std::runtime_error.
    explicit operator bool() const { return current; }

    const std::string& Tag() const { return Node().tag; }
    std::vector<XMLInStream> Children() const;
    bool Has(std::string_view tag) const { return Node().FindChild(tag); }
    int NumberChildren(std::string_view tag) const;
    bool HasAttribute(std::string_view name) const { return Node().FindAttribute(name); }

    /// Into the first element of that name, and out again.
    XMLInStream& Start(std::string_view tag);
    XMLInStream& End();

    template <class T>
    XMLInStream& Content(T& value) {
        return Read(TypeOf<T>(), &value);
    }
    template <class T>
    XMLInStream& Content(std::string_view tag, T& value) {
        return Read(tag, TypeOf<T>(), &value);
    }
    template <class T>
    XMLInStream& ContentOptional(std::string_view tag, T& value) {
        return Has(tag) ? Content(tag, value) : *this;
    }
    template <class T>
    XMLInStream& Attribute(std::string_view name, T& value) {
        ReadText(TypeOf<T>(), &value, AttributeText(name));
        return *this;
    }
    template <class T>
    XMLInStream& AttributeOptional(std::string_view name, T& value) {
        return HasAttribute(name) ? Attribute(name, value) : *this;
    }

    /// Calls back for each element of that name, with a stream that stands on it.
    XMLInStream& List(std::string_view tag, const std::function<void(XMLInStream& item)>& callback);

    // The same reads for a value whose type is known at run time.

    static bool Reads(const ValueType& type);
    XMLInStream& Read(const ValueType& type, void* value);
    XMLInStream& Read(std::string_view tag, const ValueType& type, void* value);

private:
    XMLInStream(std::shared_ptr<XMLNode> root, const XMLNode* node)
        : m_root(std::move(root)), current(node) {}
    const XMLNode& Node() const;
    std::string AttributeText(std::string_view name) const;
    static void ReadText(const ValueType& type, void* value, const std::string& text);

    std::shared_ptr<XMLNode> m_root;  // keeps the tree
    const XMLNode* current = nullptr;
};

}  // namespace game
