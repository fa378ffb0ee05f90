#pragma once

#include <functional>
#include <string>

#include "game/app/Calls.h"

namespace game {

/// What the core needs of the scene "MatchupStory", which plays stories over another scene.
struct StoryCalls {
    /// Plays the story of a reply of "/ajax/quest2016/getstory" in the event's frame, with its
    /// music. False, and onEnd is dropped, when no scene has the player.
    static inline bool (*Play)(const std::string& reply, std::function<void()> onEnd) =
        [](const std::string&, std::function<void()>) { return false; };
};

}  // namespace game
