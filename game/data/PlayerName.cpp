#include "game/data/PlayerName.h"

#include "toolkit/Markup.h"

namespace game {

std::string PlayerName::WithoutTags(std::string_view name) {
    std::string plain(name);
    size_t before = 0;
    do {  // what stood on both sides of a tag may be one together
        before = plain.size();
        plain = toolkit::Markup::WithoutTags(plain);
    } while (plain.size() < before);
    return plain;
}

}  // namespace game
