#pragma once

#include <cstdint>

#include "game/Game.h"

namespace game {

class JSONElement;

/// In what shape the player's team is, and when its next battle changes that.
struct ConditionData {
    static constexpr int CONDITION_TYPE_NORMAL = 0;
    static constexpr int CONDITION_TYPE_GOOD = 1;
    static constexpr int CONDITION_TYPE_BEST = 2;
    static constexpr int CONDITION_MAX = 200;

    /// False for a missing key; what was read before it stays.
    bool SetDataByJSON(const JSONElement& json);
    int Hour() const;  // of the next battle, local time

    bool IsShow = false;  // everything was read
    int Type = CONDITION_TYPE_NORMAL;
    int ClassId = 0;
    int Point = 0;  // up to CONDITION_MAX
    int NextBattle = 0;
    int64_t NextBattleTime = 0;  // Unix seconds
};

}  // namespace game
