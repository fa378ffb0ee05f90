/*
 * Turns UTF-8 into Shift_JIS through iconv, one character at a time, and writes a question mark
 * for each one that the encoding lacks.
 */
#include "engine/data/ShiftJis.h"

#include <iconv.h>

#include <memory>
#include <stdexcept>
#include <type_traits>

#include "engine/text/Utf8.h"

namespace engine {

std::string ToShiftJis(std::string_view utf8) {
    const std::unique_ptr<std::remove_pointer_t<iconv_t>, decltype(&iconv_close)> converter(
        iconv_open("CP932", "UTF-8"), &iconv_close);
    if (converter.get() == reinterpret_cast<iconv_t>(-1)) {
        throw std::runtime_error("this device can't write Shift_JIS");
    }
    std::string result;
    while (!utf8.empty()) {
        std::string character;  // one by one: a missing one mustn't end the text
        AppendCharacter(character, TakeCharacter(utf8));
        char bytes[4];
        char *from = character.data(), *to = bytes;
        size_t fromLeft = character.size(), toLeft = sizeof bytes;
        // Zero means an exact conversion. An error, which is -1, and a count of characters
        // replaced by similar ones both lead to the question mark.
        if (iconv(converter.get(), &from, &fromLeft, &to, &toLeft) == 0) {
            result.append(bytes, to);
        } else {
            result += '?';
        }
    }
    return result;
}

}  // namespace engine
