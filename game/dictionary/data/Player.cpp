/*
 * Puts the base address before a picture's path, but leaves an empty path empty, so that callers
 * can still tell there is no picture.
 */
#include "game/dictionary/data/Player.h"

#include "game/app/Native.h"

namespace game::PlayersDictionary {

std::string ImageUrl(const std::string& path) {
    return path.empty() ? path : Native::getImageBaseUrl() + path;
}

}  // namespace game::PlayersDictionary
