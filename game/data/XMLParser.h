#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "game/data/FlashCompatibleTextReader.h"
#include "game/data/XMLNode.h"

namespace game {

/// Reads what XMLOutStream writes, and other plain XML: elements that hold either elements or text.
class XMLParser {
public:
    /// None, and a line in the debug log, for a broken text. An empty text is none as well.
    std::shared_ptr<XMLNode> Parse(FlashCompatibleTextReader reader);

private:
    std::optional<std::string> ReadTag();
    std::string ReadContent();
    void SkipDeclaration();
    bool Close(std::string_view name);
    bool Open(std::string_view text);
    bool ReadAttributes(std::string_view text, XMLNode& node);

    FlashCompatibleTextReader reader{""};
    std::shared_ptr<XMLNode> m_root;
    XMLNode* currentElement = nullptr;  // the open one
    int m_depth = 0;
};

}  // namespace game
