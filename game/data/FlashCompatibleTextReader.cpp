#include "game/data/FlashCompatibleTextReader.h"

#include "engine/text/Utf8.h"

namespace game {

bool IsWhitespace(int character) {
    return (character >= 0x09 && character <= 0x0D) || character == ' ' || character == 0x85 ||
           character == 0xA0 || character == 0x1680 ||
           (character >= 0x2000 && character <= 0x200A) || character == 0x2028 ||
           character == 0x2029 || character == 0x202F || character == 0x205F || character == 0x3000;
}

int FlashCompatibleTextReader::Peek() const {
    if (index_ == text_.size()) return End;
    std::string_view rest = std::string_view(text_).substr(index_);
    return static_cast<int>(engine::TakeCharacter(rest));
}

int FlashCompatibleTextReader::Read() {
    if (index_ == text_.size()) return End;
    std::string_view rest = std::string_view(text_).substr(index_);
    const auto character = static_cast<int>(engine::TakeCharacter(rest));
    index_ = text_.size() - rest.size();
    return character;
}

void FlashCompatibleTextReader::SkipWhitespace() {
    while (IsWhitespace(Peek())) Read();
}

}  // namespace game
