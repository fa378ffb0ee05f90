#include "game/data/XMLInStream.h"

#include <stdexcept>

#include "engine/core/Text.h"
#include "game/app/Debug.h"
#include "game/data/CompoundValue.h"
#include "game/data/FlashCompatibleConvert.h"
#include "game/data/JSONInStream.h"
#include "game/data/NumberText.h"
#include "game/data/XMLParser.h"

namespace game {

namespace {

using Convert = FlashCompatibleConvert;

double ToNumber(std::string text) {
    return Convert::ToDouble(Convert::WithoutExponentPlus(std::move(text)));
}

XMLInStream& Nowhere() {
    static XMLInStream stream(std::shared_ptr<XMLNode>{});
    return stream;
}

}  // namespace

XMLInStream::XMLInStream(std::string input)
    : XMLInStream(XMLParser().Parse(FlashCompatibleTextReader(std::move(input)))) {}

XMLInStream::XMLInStream(std::shared_ptr<XMLNode> node)
    : m_root(std::move(node)), current(m_root.get()) {}

const XMLNode& XMLInStream::Node() const {
    if (!current) throw std::runtime_error("XMLInStream: there is no element to read from");
    return *current;
}

std::vector<XMLInStream> XMLInStream::Children() const {
    std::vector<XMLInStream> streams;
    for (const auto& child : Node().children) streams.push_back({m_root, child.get()});
    return streams;
}

int XMLInStream::NumberChildren(std::string_view tag) const {
    return static_cast<int>(std::ranges::count(Node().children, tag, &XMLNode::tag));
}

XMLInStream& XMLInStream::Start(std::string_view tag) {
    if (const XMLNode* child = Node().FindChild(tag)) {
        current = child;
        return *this;
    }
    Debug::LogError("No child node named: {} in node {}", tag, Tag());
    return Nowhere();
}

XMLInStream& XMLInStream::End() {
    if (Node().parent) {
        current = Node().parent;
        return *this;
    }
    Debug::LogError("No parent node for tag: {}", Tag());
    return Nowhere();
}

XMLInStream& XMLInStream::List(std::string_view tag,
                               const std::function<void(XMLInStream& item)>& callback) {
    for (XMLInStream& child : Children()) {
        if (child.Tag() == tag) callback(child);
    }
    return *this;
}

bool XMLInStream::Reads(const ValueType& type) {
    return JSONInStream::Reads(type);
}

XMLInStream& XMLInStream::Read(std::string_view tag, const ValueType& type, void* value) {
    return Start(tag).Read(type, value).End();
}

XMLInStream& XMLInStream::Read(const ValueType& type, void* value) {
    const CompoundValue compound = CompoundValue::Of(type, value);
    if (!compound) {
        ReadText(type, value, Node().content);
    } else if (HasAttribute(compound.names[0])) {
        for (int i = 0; i < compound.count; ++i) Attribute(compound.names[i], compound.numbers[i]);
    } else {
        std::string text = Node().content;  // like [1, 2]
        std::erase_if(text, [](char c) { return c == '[' || c == ']' || c == ' '; });
        const auto parts = Split(text, ',');
        for (size_t i = 0; i < static_cast<size_t>(compound.count); ++i) {
            const std::string part(i < parts.size() ? parts[i] : "");
            compound.numbers[i] = static_cast<float>(ToNumber(part));
        }
    }
    return *this;
}

std::string XMLInStream::AttributeText(std::string_view name) const {
    if (const std::string* text = Node().FindAttribute(name)) return *text;
    Debug::LogError("Attribute {} don't exist in node {}", name, Tag());
    return {};
}

void XMLInStream::ReadText(const ValueType& type, void* value, const std::string& text) {
    switch (type.kind) {
        case Kind::Text:
            *static_cast<std::string*>(value) = text;
            break;
        case Kind::Bool:
            *static_cast<bool*>(value) = Convert::ToBoolean(text);
            break;
        case Kind::Int:
            *static_cast<int*>(value) = Convert::ToInt32(text);
            break;
        case Kind::Int64:
            *static_cast<int64_t*>(value) = NumberText::Truncate<int64_t>(ToNumber(text));
            break;
        case Kind::Float:
            *static_cast<float*>(value) = static_cast<float>(ToNumber(text));
            break;
        case Kind::Double:
            *static_cast<double*>(value) = ToNumber(text);
            break;
        default:
            throw std::logic_error(fmt::format("XMLInStream can't read {}", type.name));
    }
}

}  // namespace game
