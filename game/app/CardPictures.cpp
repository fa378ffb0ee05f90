/*
 * Puts a card's identity, a folder and an ending together into one relative picture address.
 */
#include "game/app/CardPictures.h"

#include <fmt/format.h>

namespace game {

std::string CardIdentity::Path(const char* folder, const char* ending) const {
    return fmt::format("img/{}/{}/{:02}/{}{}?p={}", folder, season, team, id, ending, photoVersion);
}

}  // namespace game
