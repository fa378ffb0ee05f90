#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace game {

/// An element in the tree that XMLOutStream builds and XMLInStream reads.
class XMLNode {
public:
    explicit XMLNode(std::string name) : tag(std::move(name)) {}

    XMLNode& AddChild(std::unique_ptr<XMLNode> child);
    void SetAttribute(std::string_view name, std::string value);
    const std::string* FindAttribute(std::string_view name) const;  // null: there is none
    const XMLNode* FindChild(std::string_view name) const;          // the first of that tag

    /// With line breaks, each child stands two blanks further in.
    std::string Serialize(bool newlines = false, int spacesNumber = 0) const;

    XMLNode* parent = nullptr;
    std::string tag;
    std::vector<std::unique_ptr<XMLNode>> children;
    std::string content;  // stands behind the children
    std::vector<std::pair<std::string, std::string>> attributes;
};

}  // namespace game
