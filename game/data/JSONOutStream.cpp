/*
 * Builds a JSON tree from chained calls, with a stack of open nodes whose top takes what is
 * written. Start links a new object to its parent at once. List gathers its items in a loose node,
 * which End turns into a list and adds to the parent, so a list appears there only after its End.
 */
#include "game/data/JSONOutStream.h"

#include "game/data/CompoundValue.h"

namespace game {

namespace {

template <class T>
const T& As(const void* value) {
    return *static_cast<const T*>(value);
}

JSONFieldValue ValueOf(const ValueType& type, const void* value) {
    using Number = JSONNumberFieldValue;
    switch (type.kind) {
        case Kind::Text:
            return std::make_shared<JSONStringFieldValue>(As<std::string>(value));
        case Kind::Bool:
            return std::make_shared<JSONBooleanFieldValue>(As<bool>(value));
        case Kind::Float:
            return std::make_shared<Number>(As<float>(value));
        case Kind::Double:
            return std::make_shared<Number>(As<double>(value));
        case Kind::Int:
            return std::make_shared<Number>(As<int>(value));
        case Kind::Int64:
            // Numbers are kept as doubles, which hold whole values exactly up to 2^53.
            return std::make_shared<Number>(static_cast<double>(As<int64_t>(value)));
        default:
            break;
    }
    // The const_cast is there because Of takes a pointer that can be written through; here the
    // numbers are only read.
    const CompoundValue compound = CompoundValue::Of(type, const_cast<void*>(value));
    if (!compound) throw std::logic_error(fmt::format("JSONOutStream can't write {}", type.name));
    auto list = std::make_shared<JSONListFieldValue>();
    for (int i = 0; i < compound.count; ++i) {
        list->value.push_back(std::make_shared<Number>(compound.numbers[i]));
    }
    return list;
}

}  // namespace

JSONOutStream::JSONOutStream() {
    m_open.push_back({std::make_shared<JSONNode>()});
}

JSONOutStream& JSONOutStream::Write(std::string tag, const ValueType& type, const void* value) {
    m_open.back().node->AddField(std::move(tag), ValueOf(type, value));
    return *this;
}

JSONOutStream& JSONOutStream::List(std::string tag) {
    m_open.push_back({std::make_shared<JSONNode>(), true, std::move(tag)});
    return *this;
}

JSONOutStream& JSONOutStream::Start(std::string tag) {
    const auto node = std::make_shared<JSONNode>();
    // Has to come before the push, while the top is still the parent.
    m_open.back().node->AddField(std::move(tag), std::make_shared<JSONObjectFieldValue>(node));
    m_open.push_back({node});
    return *this;
}

JSONOutStream& JSONOutStream::End() {
    // The document's own node is never closed, so m_open.back() is valid throughout.
    if (m_open.size() == 1) return *this;
    const Open closed = std::move(m_open.back());
    m_open.pop_back();
    if (closed.isList) {
        m_open.back().node->AddField(closed.listName, closed.node->GetListFieldValue());
    }
    return *this;
}

}  // namespace game
