/*
 * Copies a text character by character and adds a line break once the characters counted outside
 * tags exceed the limit; a break already in the text restarts the count.
 */
#include "game/ui/widgets/AutoBreakText.h"

#include <algorithm>

#include "engine/text/Utf8.h"
#include "game/Game.h"

namespace game {

std::string AutoBreakText::GetAutoBreakedText(std::string_view message, int lineBreakNum) {
    std::string result;
    int counted = 0;
    bool insideTag = false;
    while (!message.empty()) {
        const char32_t character = TakeCharacter(message);
        AppendCharacter(result, character);
        if (character == U'<') {
            insideTag = true;
        } else if (IsLineBreak(character)) {
            counted = 0;
        } else if (insideTag) {
            insideTag = character != U'>';
        } else if (!message.empty() && ++counted > lineBreakNum) {
            // With lineBreakNum 2, "abcdef" becomes "abc", a break and "def": c is the third
            // character counted, and f has nothing behind it.
            result += '\n';
            counted = 0;
        }
    }
    return result;
}

int AutoBreakText::GetLineBreakeCount(std::string_view message) {
    return static_cast<int>(std::ranges::count(message, '\n'));
}

}  // namespace game
