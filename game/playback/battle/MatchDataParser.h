#pragma once

#include "game/playback/battle/MatchResult.h"

namespace game::Playback {

/// Reads the boot parameters of a match on the 3D field.
class MatchDataParser {
public:
    static MatchResult Parse(const JSONElement& param);
    /// Ends at the first thing that is missing, with an error line; what came before it stays.
    static MatchResult ParseBattleData(const JSONElement& battleData);
};

}  // namespace game::Playback
