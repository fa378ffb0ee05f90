/*
 * Escapes a chosen set of symbols byte by byte in UTF-8 and undoes exactly that. Reading takes a
 * piece as long as its first byte calls for, decodes it and accepts it if escaping the result
 * gives the same piece again. Whatever fails this test is copied unchanged.
 */
#include "game/app/EscapeString.h"

#include <fmt/format.h>

#include "engine/text/Utf8.h"

using engine::AppendCharacter;
using engine::TakeCharacter;

namespace game {

namespace {

bool IsSymbol(char32_t character) {
    constexpr std::u32string_view Symbols = U" \"'<>#%{}|^~[]$&+,/:;=?@_\n.-*`!()\\€…";
    // The range covers the printable characters of Latin-1 beyond ASCII, from ¡ to ÿ.
    return Symbols.find(character) != Symbols.npos || (character >= 0xA1 && character <= 0xFF);
}

std::string EscapeOf(char32_t character) {
    std::string bytes, escape;
    AppendCharacter(bytes, character);
    for (const char byte : bytes) {
        // The cast keeps bytes above 0x7F from turning negative where char is signed: é is C3 A9
        // and becomes "%C3%A9".
        escape += fmt::format("%{:02X}", static_cast<unsigned char>(byte));
    }
    return escape;
}

/// The character of an escape; 0 when Escape doesn't write it.
char32_t CharacterOf(std::string_view escape) {
    if (escape == "%09") return ' ';
    if (escape == "%E2%80%99") return '\'';
    std::string bytes;
    for (size_t i = 0; i + 2 < escape.size(); i += 3) {
        const auto digit = [&](size_t at) {
            return std::string_view("0123456789ABCDEF").find(escape[at]);
        };
        // A character that isn't an upper-case hex digit gives npos, which is above 15, so "%2b"
        // is refused while "%2B" gives +.
        if (escape[i] != '%' || digit(i + 1) > 15 || digit(i + 2) > 15) return 0;
        bytes += static_cast<char>(digit(i + 1) * 16 + digit(i + 2));
    }
    std::string_view rest = bytes;
    const char32_t character = rest.empty() ? 0 : TakeCharacter(rest);
    // "%41" decodes to A, but A is no symbol, so the result is 0 and the escape stays.
    return rest.empty() && IsSymbol(character) && EscapeOf(character) == escape ? character : 0;
}

/// As many characters as that, or all that are left.
std::string_view Take(std::string_view& text, int characters) {
    const std::string_view whole = text;
    while (characters-- > 0 && !text.empty()) TakeCharacter(text);
    // The view has been moved forward, so the difference in size is the number of bytes taken.
    return whole.substr(0, whole.size() - text.size());
}

}  // namespace

std::string EscapeString::Escape(std::string_view input) {
    std::string result;
    while (!input.empty()) {
        const std::string_view taken = Take(input, 1);
        // TakeCharacter shortens the view it gets, and the whole character is still needed below.
        std::string_view copy = taken;
        const char32_t character = TakeCharacter(copy);
        if (IsSymbol(character))
            result += EscapeOf(character);
        else
            result += taken;
    }
    return result;
}

std::string EscapeString::Unescape(std::string_view input) {
    std::string result;
    while (!input.empty()) {
        if (!input.starts_with('%')) {
            result += Take(input, 1);
            continue;
        }
        // Symbols up to ÿ beyond ASCII take two bytes, with C2 or C3 first, so 6 characters; € and
        // … take three bytes beginning with E2, so 9.
        const int length = input.starts_with("%C2") || input.starts_with("%C3") ? 6
                           : input.starts_with("%E2")                           ? 9
                                                                                : 3;
        const std::string_view escape = Take(input, length);
        if (const char32_t character = CharacterOf(escape))
            AppendCharacter(result, character);
        else
            result += escape;
    }
    return result;
}

}  // namespace game
