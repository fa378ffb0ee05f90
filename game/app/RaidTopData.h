#pragma once

namespace game::Raid {

struct RaidTopData {
    /// The raid is entered because a boss was met on the quest map.
    static inline bool isMatchupEncount = false;
};

}  // namespace game::Raid
