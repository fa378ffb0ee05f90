#include "game/play/players/BackName.h"

#include "engine/core/Text.h"

namespace game {

std::string BackName(std::string_view nameEng) {
    const std::string name = engine::ToUpper(nameEng);
    const auto words = engine::Split(name, ' ');
    if (words.empty()) return {};
    // The last one, of names with up to three words.
    return std::string(words.size() <= 3 ? words.back() : words[1]);
}

}  // namespace game
