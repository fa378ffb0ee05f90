#include "game/data/XMLNode.h"

#include "engine/core/Text.h"

namespace game {

namespace {

std::string Escape(std::string text) {
    static constexpr std::pair<const char*, const char*> Entities[] = {
        {"&", "&amp;"}, {"<", "&lt;"}, {">", "&gt;"}, {"\"", "&quot;"}, {"'", "&apos;"}};
    for (const auto& [character, entity] : Entities) {
        if (text.find(character) != text.npos) text = engine::Replace(text, character, entity);
    }
    return text;
}

}  // namespace

XMLNode& XMLNode::AddChild(std::unique_ptr<XMLNode> child) {
    child->parent = this;
    return *children.emplace_back(std::move(child));
}

void XMLNode::SetAttribute(std::string_view name, std::string value) {
    for (auto& [known, old] : attributes) {
        if (known == name) {
            old = std::move(value);
            return;
        }
    }
    attributes.emplace_back(name, std::move(value));
}

const std::string* XMLNode::FindAttribute(std::string_view name) const {
    for (const auto& [known, value] : attributes) {
        if (known == name) return &value;
    }
    return nullptr;
}

const XMLNode* XMLNode::FindChild(std::string_view name) const {
    for (const auto& child : children) {
        if (child->tag == name) return child.get();
    }
    return nullptr;
}

std::string XMLNode::Serialize(bool newlines, int spacesNumber) const {
    const std::string indent(newlines ? static_cast<size_t>(spacesNumber) : 0, ' ');
    const std::string lineBreak = newlines ? "\n" : "";
    std::string text = indent + "<" + tag;
    for (const auto& [name, value] : attributes) text += " " + name + "=\"" + Escape(value) + "\"";
    text += ">";
    for (const auto& child : children) {
        text += lineBreak + child->Serialize(newlines, spacesNumber + 2);
    }
    return text + Escape(content) + lineBreak + indent + "</" + tag + ">";
}

}  // namespace game
