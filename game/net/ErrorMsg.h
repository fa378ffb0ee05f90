/*
 * Shared texts for log messages about missing things; in the format, {0} takes the sprite and {1}
 * the atlas.
 */
#pragma once

namespace game {

/// Beginnings of log lines.
struct ErrorMsg {
    static constexpr const char* MSG_NOT_FOUND = "Failed to find : ";
    static constexpr const char* MSG_NOT_FOUND_JSON = "Failed to find json key : ";
    static constexpr const char* FORMAT_SPRITE_NOT_FOUND =
        "Sprite \"{0}\"not found in atlas \"{1}\"";
};

}  // namespace game
