#pragma once

#include <memory>
#include <string>

#include "game/data/FlashCompatibleTextReader.h"
#include "game/data/JSONNode.h"

namespace game {

/// Reads what JSONOutStream writes, and more: names without quotes, texts in single ones.
class JSONParser {
public:
    /// None, and a line in the debug log, when the text is no object or is broken. An empty text is
    /// none as well. Throws std::invalid_argument for a number that is none.
    std::shared_ptr<JSONNode> Parse(FlashCompatibleTextReader reader);

private:
    std::shared_ptr<JSONNode> ReadObject();
    std::string ReadFieldName();
    JSONFieldValue ReadValue();
    std::string ReadString();
    std::string ReadEscape();
    double ReadNumber();
    JSONFieldValue ReadList();
    std::string Take(int count);

    FlashCompatibleTextReader reader{""};
    int m_depth = 0;
};

}  // namespace game
