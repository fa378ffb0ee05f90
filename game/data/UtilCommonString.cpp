#include "game/data/UtilCommonString.h"

#include "engine/text/Utf8.h"

namespace game {

std::string UtilCommonString::ReplaceSymbolString(std::string_view str) {
    std::string result;
    while (!str.empty()) {
        engine::AppendCharacter(result, ReplaceSymbolChar(engine::TakeCharacter(str)));
    }
    return result;
}

char32_t UtilCommonString::ReplaceSymbolChar(char32_t input) {
    static constexpr std::u32string_view Symbols = U"!\"#$&'()*+,-./:;<=>?@[\\]^_`{|}~";
    static constexpr std::u32string_view Wide =
        U"！”＃＄＆’（）＊＋，－．／：；＜＝＞？＠［╲］＾＿｀｛｜｝～";
    static_assert(Symbols.size() == Wide.size());
    const size_t index = Symbols.find(input);
    return index == Symbols.npos ? input : Wide[index];
}

}  // namespace game
