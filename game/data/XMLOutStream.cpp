#include "game/data/XMLOutStream.h"

#include <stdexcept>

#include "game/data/CompoundValue.h"
#include "game/data/NumberText.h"

namespace game {

XMLOutStream& XMLOutStream::Prolog(const std::string& encoding) {
    prolog = "<?xml version=\"1.0\" encoding=\"" + encoding + "\"?>";
    return *this;
}

XMLOutStream& XMLOutStream::Start(const std::string& tag) {
    auto node = std::make_unique<XMLNode>(tag);
    if (current) {
        current = &current->AddChild(std::move(node));
    } else {
        m_root = std::move(node);
        current = m_root.get();
    }
    return *this;
}

XMLOutStream& XMLOutStream::End() {
    if (current && current->parent) current = current->parent;
    return *this;
}

XMLNode& XMLOutStream::Open() {
    if (!current) throw std::logic_error("XMLOutStream: no element is open");
    return *current;
}

std::string XMLOutStream::Serialize(bool newlines) const {
    return prolog + (newlines ? "\n" : "") + (current ? current->Serialize(newlines) : "");
}

XMLOutStream& XMLOutStream::Write(const ValueType& type, const void* value) {
    Open().content = TextOf(type, value);
    return *this;
}

XMLOutStream& XMLOutStream::Write(const std::string& tag, const ValueType& type,
                                  const void* value) {
    Start(tag);
    const CompoundValue compound = CompoundValue::Of(type, const_cast<void*>(value));
    if (!compound) return Write(type, value).End();
    for (int i = 0; i < compound.count; ++i) {
        Attribute(compound.names[i], compound.numbers[i]);
    }
    return End();
}

std::string XMLOutStream::TextOf(const ValueType& type, const void* value) {
    switch (type.kind) {
        case Kind::Text:
            return *static_cast<const std::string*>(value);
        case Kind::Bool:
            return *static_cast<const bool*>(value) ? "True" : "False";
        case Kind::Float:
            return NumberText::Write(*static_cast<const float*>(value));
        case Kind::Double:
            return NumberText::Write(*static_cast<const double*>(value));
        case Kind::Int:
            return std::to_string(*static_cast<const int*>(value));
        case Kind::Int64:
            return std::to_string(*static_cast<const int64_t*>(value));
        default:
            break;
    }
    const CompoundValue compound = CompoundValue::Of(type, const_cast<void*>(value));
    if (!compound) throw std::logic_error(fmt::format("XMLOutStream can't write {}", type.name));
    std::string text = "[";
    for (int i = 0; i < compound.count; ++i) {
        text += (i ? "," : "") + NumberText::Write(compound.numbers[i]);
    }
    return text + "]";
}

}  // namespace game
