/*
 * Reads, checks, repairs and writes UTF-8. Counting, checking and mending all walk the text with
 * TakeCharacter, which removes at least one byte from a text that isn't empty, so their loops end.
 * Surrogate halves are no characters here: a matching pair is joined into one, a lone half becomes
 * BrokenCharacter. Both repairing functions build their result through AppendCharacter.
 */
#include "engine/text/Utf8.h"

#include <charconv>
#include <cstdint>
#include <cstring>

namespace engine {

char32_t TakeCharacter(std::string_view& text) {
    const auto lead = static_cast<unsigned char>(text[0]);
    if (lead < 0x80) {
        text.remove_prefix(1);
        return lead;
    }
    const bool japanese = (lead & 0xF0) == 0xE0 && text.size() >= 3 && (text[1] & 0xC0) == 0x80 &&
                          (text[2] & 0xC0) == 0x80;
    // E0 and ED go the long way, since they can start overlong forms and surrogates. For the rest
    // three sound bytes are enough: E3 83 8D gives 0x3000 + 0xC0 + 0x0D = 0x30CD.
    if (japanese && lead != 0xE0 && lead != 0xED) {  // nearly all text, and always whole
        const char32_t character = (lead & 0x0F) << 12 | (text[1] & 0x3F) << 6 | (text[2] & 0x3F);
        text.remove_prefix(3);
        return character;
    }
    const size_t length = lead >= 0xF0 ? 4 : lead >= 0xE0 ? 3 : 2;
    char32_t character = lead & (0x7F >> length);
    size_t taken = 1;
    // Other leads are stray continuation bytes, overlong two-byte forms or beyond Unicode. They
    // take one byte and fail the length test below.
    if (lead >= 0xC2 && lead <= 0xF4) {
        // Stops before the first byte that doesn't continue the character. E3 81 41 loses two
        // bytes as broken, and the 41 is still read as "A".
        while (taken < length && taken < text.size() && (text[taken] & 0xC0) == 0x80) {
            character = character << 6 | (text[taken++] & 0x3F);
        }
    }
    text.remove_prefix(taken);
    // Indexed by length: the least value that needs so many bytes. E0 80 80 yields 0, which is
    // below 0x800 and so refused.
    constexpr char32_t Smallest[] = {0, 0, 0x80, 0x800, 0x10000};
    const bool surrogate = character >= 0xD800 && character < 0xE000;
    const bool whole = taken == length && character >= Smallest[length] && !surrogate;
    return whole && character <= 0x10FFFF ? character : BrokenCharacter;
}

int Utf16Length(std::string_view text) {
    int units = 0;
    while (!text.empty()) units += TakeCharacter(text) > 0xFFFF ? 2 : 1;
    return units;
}

bool IsUtf8(std::string_view text) {
    while (!text.empty()) {
        const auto lead = static_cast<unsigned char>(text[0]);
        if (lead < 0x80) {
            // Stays all ones when fewer than eight bytes are left, so the test below fails and the
            // text advances by a single byte.
            uint64_t eight = ~uint64_t(0);
            if (text.size() >= sizeof eight) std::memcpy(&eight, text.data(), sizeof eight);
            text.remove_prefix((eight & 0x8080808080808080) == 0 ? sizeof eight : 1);
        } else if (lead > 0xE0 && lead < 0xED && text.size() >= 3 && (text[1] & 0xC0) == 0x80 &&
                   (text[2] & 0xC0) == 0x80) {  // nearly all Japanese text
            text.remove_prefix(3);
        } else {
            // A U+FFFD that really stands in the text is valid, yet looks like a failure in
            // TakeCharacter's result. It has to be recognised before that call removes it.
            const bool saysBroken = text.starts_with("\xEF\xBF\xBD");  // the character itself
            if (TakeCharacter(text) == BrokenCharacter && !saysBroken) return false;
        }
    }
    return true;
}

namespace {

/// The half of a character that the text has there, in three bytes; 0 when there is none.
char32_t HalfAt(std::string_view text, size_t at) {
    if (text.size() < at + 3 || text[at] != '\xED' || (text[at + 1] & 0xE0) != 0xA0 ||
        (text[at + 2] & 0xC0) != 0x80) {
        return 0;
    }
    // ED A0 BD gives 0xD83D and ED B8 80 gives 0xDE00; JoinHalves makes 0x1F600 of these two.
    return 0xD000 | (text[at + 1] & 0x3F) << 6 | (text[at + 2] & 0x3F);
}

char32_t JoinHalves(char32_t first, char32_t second) {
    return 0x10000 + ((first & 0x3FF) << 10) + (second & 0x3FF);
}

}  // namespace

std::string MendUtf8(std::string text) {
    if (IsUtf8(text)) return text;
    std::string mended;
    mended.reserve(text.size());
    for (std::string_view left = text; !left.empty();) {
        const char32_t first = HalfAt(left, 0), second = HalfAt(left, 3);
        // No upper bound is needed for the second half, as HalfAt returns at most 0xDFFF. A half
        // without its partner falls to TakeCharacter, which takes its three bytes as one
        // BrokenCharacter.
        if (first >= 0xD800 && first < 0xDC00 && second >= 0xDC00) {
            AppendCharacter(mended, JoinHalves(first, second));
            left.remove_prefix(6);
        } else {
            AppendCharacter(mended, TakeCharacter(left));
        }
    }
    return mended;
}

// Doesn't check the value: halves and numbers above 0x10FFFF would be written as they are, so
// callers must replace them first.
void AppendCharacter(std::string& text, char32_t character) {
    auto add = [&](char32_t byte) { text += static_cast<char>(byte); };
    auto addRest = [&](int shift) { add(0x80 | (character >> shift & 0x3F)); };
    if (character < 0x80) {
        add(character);
    } else if (character < 0x800) {
        add(0xC0 | character >> 6);
        addRest(0);
    } else if (character < 0x10000) {
        add(0xE0 | character >> 12);
        addRest(6);
        addRest(0);
    } else {
        add(0xF0 | character >> 18);
        addRest(12);
        addRest(6);
        addRest(0);
    }
}

namespace {

/// The value of a "\uXXXX" that starts the text; -1 when none does.
int EscapedUnit(std::string_view text) {
    if (text.size() < 6 || !text.starts_with("\\u")) return -1;
    unsigned unit = 0;
    const char* end = text.data() + 6;
    // The end is reached only when all four places are hex digits. The value is at most 0xFFFF,
    // which leaves -1 free for failure.
    return std::from_chars(text.data() + 2, end, unit, 16).ptr == end ? static_cast<int>(unit) : -1;
}

}  // namespace

std::string DecodeEscapes(std::string_view text) {
    std::string result;
    while (!text.empty()) {
        const int unit = EscapedUnit(text);
        if (unit < 0) {
            result += text.front();
            text.remove_prefix(1);
            continue;
        }
        text.remove_prefix(6);
        auto character = static_cast<char32_t>(unit);
        // Looks at what follows the first escape, which is already removed. The second one is
        // removed only if it completes a pair; otherwise the loop reads it on its own.
        const int second = EscapedUnit(text);
        if ((unit & 0xFC00) == 0xD800 && second >= 0xDC00 && second < 0xE000) {
            character = JoinHalves(character, static_cast<char32_t>(second));
            text.remove_prefix(6);
        }
        const bool isHalf = character >= 0xD800 && character < 0xE000;
        AppendCharacter(result, isHalf ? BrokenCharacter : character);
    }
    return result;
}

}  // namespace engine
