#pragma once

#include <string>
#include <string_view>

namespace engine {

constexpr char32_t BrokenCharacter = 0xFFFD;

/// Takes the first character off a text that isn't empty. Bytes that are no UTF-8 come out as
/// BrokenCharacter, and the text behind them stays readable.
char32_t TakeCharacter(std::string_view& text);

/// As servers count the characters of a text.
int Utf16Length(std::string_view text);

bool IsUtf8(std::string_view text);

/// The text, with BrokenCharacter for what is no UTF-8. Characters that came as two halves of three
/// bytes each, as Java's native interface writes emoji, are joined. Sound texts are left alone.
std::string MendUtf8(std::string text);

void AppendCharacter(std::string& text, char32_t character);

/// Reads escapes like "\u30CD", also those that come in pairs. Anything else stays as it is.
std::string DecodeEscapes(std::string_view text);

}  // namespace engine
