#pragma once

namespace game::Raid {

/// How the raid's top screen is entered, for the games that stand below it.
struct RaidEntry {
    /// A boss was met on the quest map: the screen begins with him.
    static inline bool isMatchupEncount = false;
};

}  // namespace game::Raid
