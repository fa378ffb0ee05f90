#pragma once

#include <string>
#include <string_view>

namespace game {

/// Walks through a text, character by character.
class FlashCompatibleTextReader {
public:
    static constexpr int End = -1;

    explicit FlashCompatibleTextReader(std::string text) : text_(std::move(text)) {}

    int Peek() const;  // the next character's code, or End
    int Read();        // the same, and moves on
    void SkipWhitespace();

private:
    std::string text_;
    size_t index_ = 0;
};

/// Also of the kinds that only Unicode has, like the wide blank of Japanese text.
bool IsWhitespace(int character);

}  // namespace game
