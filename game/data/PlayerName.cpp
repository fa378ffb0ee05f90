#include "game/data/PlayerName.h"

#include "toolkit/Markup.h"

namespace game {

std::string PlayerName::WithoutTags(std::string_view name) {
    std::string plain = toolkit::Markup::WithoutTags(name);
    // What stood on both sides of a tag may be one together.
    return plain.size() == name.size() ? plain : WithoutTags(plain);
}

}  // namespace game
